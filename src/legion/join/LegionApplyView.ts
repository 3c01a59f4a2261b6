/*
 * Fills a popup with the applicants held in LegionJoiningPto, one row per uid. Opening hands the
 * request to keepFresh and draws what is already cached; every later LEGION_REQUEST_LIST_UPDATE
 * draws the rows again.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LegionApplyItem } from "./LegionApplyItem";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** Those who want to join the player's legion. */
export class LegionApplyView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_REQUEST_LIST_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => LegionJoiningPto.rpc_server_legion_request_list());
    this.show();
  }

  private show() {
    const { requesList } = LegionJoiningPto;
    // requesList is undefined until an answer has come, and undefined is passed on as it is. That
    // is how nodeEmpty stays away while the list is awaited, yet appears for an answered, empty
    // list.
    fillList(
      this.list,
      LegionApplyItem,
      requesList && knownBy(requesList, "uid"),
      (row, one) => row.updateData(one),
      this.nodeEmpty,
    );
  }
}
