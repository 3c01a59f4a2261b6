import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A step of a ladder of levels. */
export interface LadderStep {
  level: number;
  /** What it takes, and what it brings. */
  need: string;
  gain: string;
  isReached: boolean;
}

/** One level of the atlas or of a bond: what it takes, what it brings, and whether the player has it. */
export class LadderRow extends ListItem {
  @BindView(SpriteExtends) private ground!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblNeed!: Label;
  @BindView(Label) private lblGain!: Label;
  @BindView() private reached!: Node;

  /** Fills the row. */
  show({ level, need, gain, isReached }: LadderStep) {
    this.ground.picture = `${KIT}/${isReached ? "card" : "card_dull"}`;
    this.lblLevel.text = `${level}级`;
    this.lblNeed.text = need;
    this.lblGain.text = gain;
    this.lblGain.color = isReached ? onPaper.gain : onPaper.body;
    this.reached.active = isReached;
  }
}
