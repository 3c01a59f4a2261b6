import type { Node } from "@/engine/Node";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCell } from "../cells/GeneralCell";
import type { GeneralRecord } from "../protocol";

/** A general who could take a place in the team. */
export class GeneralChangeItem extends GeneralCell {
  @BindView() private chosen!: Node;

  /** Fills the cell. */
  updateData({ gTmpId, star }: GeneralRecord) {
    this.showGeneral(gTmpId, star);
  }

  override itemChoose(isChosen: boolean) {
    this.chosen.active = isChosen;
  }
}
