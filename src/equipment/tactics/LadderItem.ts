import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** What a level of a suit or a skill gives, and what leads to it. */
export interface Rung {
  level: number;
  effect: string;
  condition: string;
}

/** One level of a suit or of a skill. */
export class LadderItem extends ListItem {
  @BindView(SpriteExtends) private ground!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblEffect!: Label;
  @BindView(Label) private lblCondition!: Label;
  @BindView() private current!: Node;

  /** Fills a list with all levels; the first time it brings the one that is reached into view. */
  static fill(list: List, rungs: Rung[], reached: number) {
    const isFirst = !list.numItems;
    fillList(list, LadderItem, knownBy(rungs, "level"), (row, rung) => row.updateData(rung, reached));
    if (isFirst) list.scrollTo(Math.max(0, reached - 1));
  }

  updateData({ level, effect, condition }: Rung, reached: number) {
    const look = level === reached ? "card_chosen" : level < reached ? "card" : "card_dull";
    this.ground.src = `${KIT}/${look}`;
    this.current.active = level === reached;
    this.lblLevel.text = `${level}级`;
    this.lblEffect.text = effect;
    this.lblCondition.text = condition;
    this.lblCondition.color = level <= reached ? onPaper.gain : onPaper.minor;
  }
}
