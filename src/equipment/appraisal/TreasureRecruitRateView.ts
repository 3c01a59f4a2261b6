/*
 * Turns the weights of the appraisal rules into one row per quality, with its share in percent and
 * the items it may bring. The rows are worked out when the list draws them, from the sorted odds
 * and their total, which are prepared once per opening.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getQualityName } from "@/foundation/text/QualityArt";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { List } from "@/foundation/widget/list/List";
import { allTreasures, appraisalRules, qualityRowOf } from "../treasures/catalogue";

/** The odds of an appraisal, the rarest quality first, each with the fragments that it may bring. */
export class TreasureRecruitRateView extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const { qualityWeight, amount } = appraisalRules();
    // Pairs of weight and quality. Sorting works in place, so a copy keeps the order of the shared
    // rules untouched.
    const odds = [...qualityWeight].sort(([, a], [, b]) => b - a);
    const total = odds.reduce((sum, [weight]) => sum + weight, 0);
    this.list.setRenderHandler(this, (row, i) => {
      const [weight, quality] = odds[i];
      const name = row.find("lblName")!.getComponent(Label)!;
      writeName(name, `${getQualityName(quality)}阶宝物碎片`, quality);
      // Rounds to two decimals: a weight of 1 in a total of 3 gives 3333 and thus 33.33%. Rows are
      // rounded singly, so they may not add up to exactly 100%.
      row.find("lblRate")!.getComponent(Label)!.text = `${Math.round((10_000 * weight) / total) / 100}%`;
      const treasures = allTreasures().filter(([, treasure]) => treasure.quality === quality);
      const universal = qualityRowOf(treasures[0][0])?.convertItem ?? [];
      const fragments = treasures.map(([, { fragmentId }]) => fragmentId);
      row
        .getComponentInChildren(RewardStrip)
        ?.show([universal, fragments].flat().map((id) => ({ id, amount })));
    });
    this.list.numItems = odds.length;
  }
}
