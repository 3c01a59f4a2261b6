import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Places that have a medal. */
const MEDALS = 3;

/** A place on a board: a medal for the first three, else a plate that widens with its words. */
export class RankBadge extends BaseComponent {
  @BindView(SpriteExtends) private bgRank1!: SpriteExtends;
  @BindView() private bgRank2!: Node;
  @BindView(Label) private lblRank!: Label;

  /** Shows a place, 未上榜 below 1; or words like "4-10". */
  show(rank: number | string) {
    const hasMedal = typeof rank === "number" && rank >= 1 && rank <= MEDALS;
    this.bgRank1.node.active = hasMedal;
    this.bgRank2.active = !hasMedal;
    if (hasMedal) this.bgRank1.picture = `common/atlas/kit/rank_${rank}`;
    this.lblRank.text = typeof rank === "number" && rank < 1 ? "未上榜" : String(rank);
    this.bgRank2.width = Math.max(64, this.lblRank.textWidth + 32);
  }
}
