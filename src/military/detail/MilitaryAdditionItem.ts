import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { bonusAt } from "../bonuses";
import type { Bonuses, ByLevel } from "../rows";

/** The team's bonus from one level on. */
export class MilitaryAdditionItem extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblProp!: Label;
  @BindView() private imgNow!: Node;
  @BindView() private imgLock!: Node;

  /** Shows the bonus of a level that lies so many rows `ahead` of the one that applies now. */
  updateData(level: number, bonuses: ByLevel<Bonuses>, ahead: number) {
    const bonus = bonusAt(level, bonuses);
    this.card.picture = `${KIT}/${ahead === 0 ? "card_own" : ahead < 0 ? "card_dull" : "card"}`;
    this.lblLv.text = `等级${level}`;
    this.lblProp.text = bonus ? `${bonus.name} ${bonus.value}` : "无";
    this.lblProp.color = ahead === 0 ? onPaper.gain : onPaper.body;
    this.imgNow.active = ahead === 0;
    this.imgLock.active = ahead > 0;
  }
}
