/*
 * Requests a legion's details and its members, and fills the popup when the answers come back as
 * events. The two answers may arrive in either order, since each handler writes only its own part
 * of the view. Both compare the id sent with the event to the one kept from initView.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { inOneLine } from "@/foundation/text/inOneLine";
import { fillList, hear, showTips } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LegionPto } from "../LegionPto";
import { showBanner } from "../parts/habits";
import type { LegionDetail, LegionMember } from "../protocol";
import { memberLimit } from "../rows";
import { LegionOtherItem } from "./LegionOtherItem";
import { sortMembers } from "./memberRules";

/** Any legion from outside: banner, notice and members. */
export class LegionOtherView extends Popup {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblLegion!: Label;
  @BindView(Label) private lblFacts!: Label;
  @BindView(Label) private lblNotice!: Label;
  @BindView(List) private list!: List;

  private legionId = "";

  override onEnable() {
    hear(this, this.showDetail, EventConfig.LEGION_DETAIL_INFO_UPDATE);
    hear(this, this.showMembers, EventConfig.LEGION_MEMBER_LIST_UPDATE);
  }

  override initView(entry: ViewInfo, params: { legionId: string }) {
    super.initView(entry, params);
    // Kept before the requests are set up, because they read it whenever they run and the handlers
    // measure every answer against it.
    this.legionId = params.legionId;
    this.keepFresh(() => {
      LegionPto.rpc_server_legion_detail(this.legionId);
      LegionPto.rpc_server_legion_member(this.legionId);
    });
  }

  private showDetail({ name, icon, intro, lv, totalMember }: LegionDetail, legionId: string) {
    // The event names the legion it is about; without this check, details of another one would
    // overwrite the labels.
    if (legionId !== this.legionId) return;
    showBanner(this.imgBanner, icon);
    this.lblLegion.text = name;
    this.lblFacts.text = `Lv.${lv}  成员：${totalMember}/${memberLimit(lv)}`;
    this.lblNotice.text = `公告: ${inOneLine(intro)}`;
  }

  private showMembers(members: LegionMember[], legionId: string) {
    if (legionId !== this.legionId) return;
    // An empty list is taken to mean that the legion is gone, so the popup says so and closes
    // instead of showing no rows.
    if (!members.length) {
      showTips("该军团已解散");
      this.closeView();
      return;
    }
    // Nobody is marked as waiting for help here, which leaves position, presence and force to
    // decide the order. The entries are built anew on each call, so the uid is what identifies a
    // member.
    fillList(
      this.list,
      LegionOtherItem,
      known(
        sortMembers(members, () => false),
        ({ info }) => info.uid,
      ),
      (row, { info }) => row.updateData(info),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_OTHER: LegionOtherView;
  }
}
