import type { Node } from "@/engine/Node";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCell } from "../cells/GeneralCell";
import { GeneralPto } from "../GeneralPto";

/** A general who can be wished for, or one of the four places for wishes. */
export class RecruitWishItem extends GeneralCell {
  @BindView() private nodeEmpty!: Node;
  @BindView() private nodeInfo!: Node;
  @BindView() private notOwned!: Node;
  @BindView() private tick!: Node;

  /** Shows a general, or without one a free place. */
  updateData(gTmpId: number | undefined, isTicked = false) {
    this.nodeEmpty.active = gTmpId === undefined;
    this.nodeInfo.active = gTmpId !== undefined;
    this.choose(isTicked);
    if (gTmpId === undefined) return;
    const own = GeneralPto.getGeneralInfoByTmpId(gTmpId);
    // In full colour all the same: it is what the player wishes for.
    this.showGeneral(gTmpId, own?.star ?? 0);
    this.notOwned.active = !own;
  }

  /** Shows the tick or takes it away. */
  choose(isTicked: boolean) {
    this.tick.active = isTicked;
  }
}
