import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { houseSlots } from "./houseSlots";
import { PassHouse } from "./PassHouse";
import { PvePto } from "./PvePto";

/** Units above the current house at which the land ends. */
const HORIZON = 560;
/** Size of the current house, and how much of it is lost on the way to the horizon. */
const NEAREST = 1.1;
const SHRINKS = 0.36;

/** The houses of a chapter along their trail, moved so that the stage to fight next stands in front. */
export class Trail extends BaseComponent {
  @BindView() private bgNode!: Node;
  @BindView() private bg0!: Node;
  @BindView() private bg1!: Node;
  @BindView() private bg2!: Node;
  @BindView() private posNode!: Node;

  /** Shows the road from this stage on. */
  show(stageId: number, chapter: number) {
    const { bg0, bg1, bg2 } = this;
    const ids = PvePto.getChapterAllPass(chapter).map(({ id }) => id);
    const { current, near, far } = houseSlots(stageId, ids, bg0.children.length);
    bg1.y = bg0.y + bg0.height;
    bg2.y = bg0.y - bg0.height;
    const way = this.heightOf(slotsOf(bg0)[current]);
    for (const piece of this.bgNode.children) piece.y -= way;
    this.fill(bg0, near);
    this.fill(bg1, stageId === PvePto.pveMiscInfo.min_lv ? [] : far);
  }

  private fill(piece: Node, stageIds: (number | undefined)[]) {
    slotsOf(piece).forEach((slot, i) => {
      const distance = this.heightOf(slot) / HORIZON;
      const stageId = distance < 1 ? stageIds[i] : undefined;
      slot.active = stageId !== undefined;
      if (stageId === undefined) return;
      slot.seek("img")!.scale = NEAREST - SHRINKS * distance;
      const house = slot.getComponent(PassHouse)!;
      house.updateData(stageId);
      house.updateBtn();
    });
  }

  /** Units by which a slot lies above the place of the current house. */
  private heightOf(slot: Node) {
    return slot.toNode(this.posNode).y;
  }
}

/** The nearest first; it is drawn last. */
const slotsOf = (piece: Node) => piece.children.toReversed();
