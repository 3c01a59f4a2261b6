/*
 * Adds to the shared fight row what only sieges have: stars, war merit and the revenge button.
 * updateData fills the row and keeps the record, which a later click on revenge needs for the
 * player's and the report's id.
 */
import { BattleManager } from "@/battle/BattleManager";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { onPaper } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemId } from "@/home/items/ItemId";
import { FightRecordItem } from "../FightRecordItem";
import type { PvpReport } from "./protocol";

/** One siege: the attacker's stars, the war merit won or lost, and revenge while it is owed. */
export class CaptureRecordItem extends FightRecordItem {
  @BindView() private nodeStar!: Node;
  @BindView(SpriteExtends) private iconItem!: SpriteExtends;
  @BindView(Label) private lblScroce!: Label;
  @BindView(Button) private btnRevenge!: Button;

  private record: PvpReport | undefined;

  /** Shows a siege by the player (type 0) or against the player (1). */
  updateData(record: PvpReport, type: number) {
    const { star, score, canRevenge } = record;
    this.record = record;
    // Stars belong to the attacker, so the defender wins only at 0: a report with 2 stars is a
    // victory under type 0 and a defeat under type 1.
    this.showFight(record, type === 0 ? star > 0 : star === 0);
    // Sets each star on or off, so a refilled row keeps none from its last record; 2 stars light
    // indexes 0 and 1.
    for (const [index, lit] of this.nodeStar.children.entries()) lit.active = index < star;
    this.iconItem.loadSpriteFrame(...UrlConfig.getItemSmallIconById(ItemId.zhangong));
    // A loss brings its own minus sign; 0 appears without a sign, in the colour of a gain.
    this.lblScroce.text = score > 0 ? `+${score}` : String(score);
    this.lblScroce.color = score < 0 ? onPaper.short : onPaper.gain;
    this.btnRevenge.node.active = canRevenge === 1;
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    const { record } = this;
    if (button === this.btnRevenge && record)
      BattleManager.Instance.gotoPvPSiegeRevenge(record.uid, record.repId);
  }
}
