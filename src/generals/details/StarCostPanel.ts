/*
 * Shows how many fragments a general's next star costs and how many the player holds, and asks for
 * the star on a click. The panel draws from the record last given to `show`: at once, when it is
 * enabled and when items change. Held amounts are read anew each time, but a replaced record
 * reaches the panel only through another `show`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { onPaper } from "@/foundation/kit/colors";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRecord } from "../protocol";

/** What a general's next star costs, and the button that raises it. */
export class StarCostPanel extends BaseComponent {
  @BindView(ItemBase) private fragment!: ItemBase;
  @BindView(Label) private lblFragment!: Label;
  @BindView(Label) private lblHeld!: Label;
  @BindView(ProgressBar) private barFragments!: ProgressBar;
  @BindView(Label) private lblUniversal!: Label;
  @BindView(Button) private btnStarUp!: Button;
  @BindView() private starRed!: Node;
  @BindView() private lblMax!: Node;

  private general: GeneralRecord | undefined;

  /** Shows the cost for this general; it follows the fragments held by itself. */
  show(general: GeneralRecord) {
    this.general = general;
    this.redraw();
  }

  override onEnable() {
    hear(this, this.redraw, EventConfig.ITEM_UPDATE);
    // Catches up on item changes missed while the panel was disabled. If `show` hasn't run yet,
    // `redraw` finds no general and returns.
    this.redraw();
  }

  override onClickHandler() {
    playClick();
    if (this.general) GeneralPto.generalStarUp(this.general.gid);
  }

  private redraw() {
    const { general } = this;
    const row = general && GeneralTables.getGenTable(general.gTmpId);
    if (!row) return;
    const { maxStar, fragmentConvert, superFragmentId } = GeneralTables.genMiscTable;
    const [held, cost] = [ItemPto.getItemCounts(row.fragment), GeneralTables.getStarCost(general)];
    // A cost that isn't finite counts as the end too, so it is neither printed nor used as a
    // divisor.
    const isMax = general.star >= maxStar || !Number.isFinite(cost);
    this.fragment.updateData(row.fragment, 0);
    this.lblFragment.text = ItemPto.nameOf(row.fragment);
    // At the last star the amount held stands alone, without a cost behind it.
    this.lblHeld.text = getNumberSimplify(held) + (isMax ? "" : `/${cost}`);
    this.lblHeld.color = isMax || held >= cost ? onPaper.gain : onPaper.short;
    // With 30 held and a cost of 50 the bar stands at 0.6; at the last star it is full whatever is
    // held.
    this.barFragments.progress = isMax ? 1 : held / cost;
    const universal = getNumberSimplify(ItemPto.getItemCounts(superFragmentId));
    // Universal fragments are mentioned only for the qualities listed in `fragmentConvert`, and no
    // longer at the last star.
    this.lblUniversal.text =
      !isMax && fragmentConvert.includes(row.quality) ? `可用万能碎片：${universal}` : "";
    this.btnStarUp.node.active = !isMax;
    this.lblMax.active = isMax;
    // Compares the general's own fragments alone; universal ones don't light the mark.
    this.starRed.active = held >= cost;
  }
}
