import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { type LevelsParams, levelsOf } from "./levels";
import { MilitaryAdditionItem } from "./MilitaryAdditionItem";

/** What one building or one kind of soldiers adds to the team from each level on. */
export class MilitaryAdditionList extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo, params: LevelsParams) {
    super.initView(entry, params);
    const { bonuses } = levelsOf(params.showType, params.id);
    const levels = Object.keys(bonuses).map(Number);
    const current = levels.findLastIndex((level) => level <= params.grade);
    fillList(this.list, MilitaryAdditionItem, levels, (row, level, i) =>
      row.updateData(level, bonuses, i - current),
    );
    this.list.scrollTo(Math.max(0, current));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MILITARY_ADDITION_LIST: MilitaryAdditionList;
  }
}
