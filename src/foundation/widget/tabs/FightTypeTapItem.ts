import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RedTap } from "./RedTap";

/** A tab with a picture in place of words: the four classes of fighters, and the like. */
export class FightTypeTapItem extends RedTap {
  @BindView(SpriteExtends) private typeImg!: SpriteExtends;
  @BindView() private plate!: Node;
  @BindView() private line!: Node;

  /** Shows a white picture, which the tab colours. */
  updateDate(frame: string, atlas: string, width = 140, dot?: string) {
    this.node.width = width;
    this.line.active = !this.isLast;
    showDot(this.red, dot);
    this.typeImg.loadSpriteFrame(frame, atlas);
  }

  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
    this.typeImg.node.tint = chosen ? 0xfff893 : 0xc2c2c2;
  }
}
