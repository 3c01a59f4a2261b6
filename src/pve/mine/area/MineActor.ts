import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { onInk } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Miners that are drawn at most; the number says how many there are. */
const DRAWN = 3;

/** A group of miners who pull at a rope. */
export class MineActor extends BaseComponent {
  @BindView() private crew!: Node;
  @BindView(Label) private lblNum!: Label;
  @BindView(Label) private lblName!: Label;

  /** Dresses the group as the owner's or a robber's, with a word above it. */
  updateData(isOwner: boolean, label: string) {
    for (const miner of this.crew.getComponentsInChildren(SpriteExtends))
      miner.loadSpriteFrame(isOwner ? "miner" : "robber", UrlConfig.MINE_ATLAS);
    this.lblNum.color = isOwner ? onInk.body : "#FFB199";
    this.lblName.text = label;
  }

  /** Shows so many miners. */
  updateNum(miners: number) {
    this.crew.children.forEach((miner, i) => {
      miner.active = i < Math.min(miners, DRAWN);
    });
    this.lblNum.text = `×${miners}`;
  }

  /** The group has gone home. */
  remove() {
    this.node.destroy();
  }
}
