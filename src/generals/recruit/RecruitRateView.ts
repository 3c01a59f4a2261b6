/*
 * Shows the chance of each quality in a draw. The caller names the kind of draw and an id, and the
 * table of kinds turns that id into pairs of weight and quality. The view sorts the pairs, adds up
 * the weights and gives each row its share of the sum. Both kinds of draw take the same path once
 * their pairs are read.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableRow } from "@/foundation/service/tables";
import { fillList } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { RateType } from "./RateType";
import { RecruitActRateItem } from "./RecruitActRateItem";
import { RecruitPto } from "./RecruitPto";

export { RateType } from "./RateType";

/** The kind of draw, and its pool. */
export interface RateParams {
  type: RateType;
  id: number;
}

type Weight = [weight: number, quality: number];

/** What each kind of draw brings, and how its qualities are weighed. */
const DRAWS: Record<RateType, { things: string; weights(id: number): Weight[] }> = {
  [RateType.Recruit]: {
    things: "武将",
    // Object.entries gives its keys as strings, so the quality is turned back into a number for
    // sorting. A pool without a row yields an empty list.
    weights: (id) =>
      Object.entries(RecruitPto.getPoolTable(id)?.qualityRate ?? {}).map(([quality, odds]) => [
        odds,
        Number(quality),
      ]),
  },
  [RateType.war]: {
    things: "战法",
    weights: (id) =>
      tableRow<{ qualityWeight: Weight[] }>(TableConfig.INFO_ZHANFA_MISC, id)?.qualityWeight ?? [],
  },
};

/** The odds of a draw, the rarest quality first. */
export class RecruitRateView extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo, params: RateParams) {
    super.initView(entry, params);
    const { things, weights } = DRAWS[params.type];
    // The copy matters because sort works in place and would otherwise reorder the array held by
    // the table row.
    const rows = [...weights(params.id)].sort(([, a], [, b]) => b - a);
    // Weights need not add up to 1 or 100: weights 1, 4 and 15 give a total of 20 and shares of
    // 0.05, 0.2 and 0.75. With no rows the total is 0, but then nothing is divided by it.
    const total = rows.reduce((sum, [weight]) => sum + weight, 0);
    const pitch = (this.list.tmpPrefab.root.settings.height ?? 0) + this.list.lineGap;
    this.list.node.height = rows.length * pitch;
    fillList(
      this.list,
      RecruitActRateItem,
      known(rows, ([, quality]) => quality),
      (row, [weight, quality]) => row.updateData(quality, weight / total, things),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    RECRUIT_RATE: RecruitRateView;
  }
}
