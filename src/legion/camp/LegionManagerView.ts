import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import { Stage } from "@/foundation/unlock/Stage";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { LegionPto } from "../LegionPto";
import { legionMisc } from "../rows";

/** Where leader and deputy write the notice and say how strong an applicant must be. */
export class LegionManagerView extends Popup {
  @BindView(EditBox) private editNotice!: EditBox;
  @BindView(EditBox) private editForce!: EditBox;
  @BindView(Button) protected btnSure!: Button;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { intro = "", joinForce = [0, 0] } = LegionPto.detailInfo ?? {};
    this.editNotice.limit = legionMisc().maxIntroLen;
    this.editNotice.text = intro;
    this.editForce.text = String(getInt64(joinForce));
  }

  override onClickHandler() {
    playClick();
    const detail = LegionPto.detailInfo;
    const force = this.editForce.text.trim();
    if (!/^\d*$/.test(force)) Stage.tips.showTips("战力请填写整数");
    else if (
      detail &&
      LegionPto.rpc_server_legion_edit(detail.icon, this.editNotice.text, int64ToNumArr(Number(force)))
    )
      this.order();
  }
}
