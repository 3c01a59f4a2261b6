import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GuyHuntCell } from "./GuyHuntCell";

/** Seconds in which a tile turns away. */
const TURN = 0.35;

/** An inner cell of the board: a tile that turns away and uncovers the painting below. */
export class GuyHuntReward extends GuyHuntCell {
  @BindView() private tile!: Node;
  @BindView() private light!: Node;

  updateOpen() {
    stopTweens(this.tile);
    Object.assign(this.tile, { active: !this.isOpen, scale: 1, opacity: 255 });
  }

  /** Lights the cell, or no longer. */
  updateLight(isOn: boolean) {
    this.light.active = isOn;
  }

  /** Lets the tile of a cell that has just been flipped turn away. */
  playEft() {
    if (!this.isOpen) return;
    this.tile.active = true;
    tween(this.tile)
      .to(TURN, { scaleX: 0, scaleY: 1.2, opacity: 80 }, ease.quadIn)
      .call(() => this.updateOpen())
      .start();
  }
}
