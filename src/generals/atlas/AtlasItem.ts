import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCell } from "../cells/GeneralCell";
import { CardPto } from "./CardPto";

/** A general's card in the atlas, with the button that records it while the general is ahead of it. */
export class AtlasItem extends GeneralCell {
  @BindView(Button) private btnRecord!: Button;
  @BindView(Label) private lblRecord!: Label;

  private gTmpId = 0;

  /** Fills the cell. */
  updateData(gTmpId: number) {
    const star = CardPto.getStar(gTmpId);
    this.gTmpId = gTmpId;
    this.showGeneral(gTmpId, star < 0 ? undefined : star);
    this.btnRecord.node.active = CardPto.canRecord(gTmpId);
    this.lblRecord.text = star < 0 ? "收录" : "升级";
  }

  override onClickHandler() {
    playClick();
    CardPto.rpc_server_card_general_update(this.gTmpId);
  }
}
