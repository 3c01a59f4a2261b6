import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { type LevelsParams, levelsOf } from "./levels";
import { MilitaryAdditionItem } from "./MilitaryAdditionItem";

/** What one building or one kind of soldiers adds to the team from each level on. */
export class MilitaryAdditionList extends Popup {
  @BindView(List) private list!: List;

  override initView(entry?: ViewInfo, params?: LevelsParams) {
    super.initView(entry, params);
    if (!params) return;
    const { bonuses } = levelsOf(params.showType, params.id);
    const levels = Object.keys(bonuses).map(Number);
    const current = levels.findLastIndex((level) => level <= params.grade);
    this.list.setRenderHandler(this, (row, index) =>
      row.getComponent(MilitaryAdditionItem)?.updateData(levels[index], bonuses, index - current),
    );
    this.list.numItems = levels.length;
    this.list.scrollTo(Math.max(0, current));
  }
}
