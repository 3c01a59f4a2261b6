/*
 * Fills the row of one enemy general from server data: card, name, level and life bar. The
 * updateData call sets each of them anew, so a row can be used again for another general.
 */
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCard } from "@/generals/cells/GeneralCard";
import { GeneralTables } from "@/generals/GeneralTables";
import { FULL_LIFE, type YzGeneral } from "./protocol";

/** A general who fights for an enemy, and what is left of his life. */
export class YzGeneralItem extends BaseComponent {
  @BindView(GeneralCard) private card!: GeneralCard;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLevel!: Label;
  @BindView(ProgressBar) private barLife!: ProgressBar;

  /** Shows a general. */
  updateData({ gTmpId, grade, hpPercent }: YzGeneral) {
    this.card.show(gTmpId, hpPercent <= 0);
    // A general missing from the table gets an empty name instead of an error.
    this.lblName.text = GeneralTables.getGenTable(gTmpId)?.name ?? "";
    this.lblLevel.text = `#${grade}`;
    // The field counts in ten-thousandths despite its name: 2500 / 10000 fills the bar to 0.25.
    this.barLife.progress = hpPercent / FULL_LIFE;
  }
}
