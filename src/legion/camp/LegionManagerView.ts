import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import { hear, playClick, setUsable, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { LegionPto } from "../LegionPto";
import { legionMisc } from "../rows";

/** Stands in the boxes while nobody knows what belongs there. */
const UNKNOWN = "…";

/** Where leader and deputy write the notice and say how strong an applicant must be, once both are known. */
export class LegionManagerView extends Popup {
  @BindView(EditBox) private editNotice!: EditBox;
  @BindView(EditBox) private editForce!: EditBox;
  @BindView(Button) protected btnSure!: Button;

  /** What was put into each box, and not written by the player. */
  private readonly filled = new Map<EditBox, string>();

  override onEnable() {
    hear(this, this.showRecord, EventConfig.LEGION_DETAIL_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.editNotice.limit = legionMisc().maxIntroLen;
    for (const box of [this.editNotice, this.editForce]) {
      this.filled.set(box, UNKNOWN);
      box.text = UNKNOWN;
    }
    this.showRecord();
  }

  override onClickHandler() {
    playClick();
    const detail = LegionPto.detailInfo;
    const force = this.editForce.text.trim();
    if (!/^\d*$/.test(force)) showTips("战力请填写整数");
    else if (detail)
      closeWhenDone(
        this,
        LegionPto.rpc_server_legion_edit(detail.icon, this.editNotice.text, int64ToNumArr(Number(force))),
      );
  }

  /** Saving writes both boxes, so nobody may write or save before they show what holds now. */
  private showRecord() {
    const detail = LegionPto.detailInfo;
    for (const box of [this.editNotice, this.editForce]) box.enabled = detail !== undefined;
    setUsable(this.btnSure, detail !== undefined);
    if (!detail) return;
    this.fill(this.editNotice, detail.intro);
    this.fill(this.editForce, String(getInt64(detail.joinForce)));
  }

  /** What the player has written meanwhile stays. */
  private fill(box: EditBox, text: string) {
    if (box.text === this.filled.get(box)) box.text = text;
    this.filled.set(box, text);
  }
}
