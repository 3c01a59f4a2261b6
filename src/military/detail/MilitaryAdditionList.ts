/*
 * Lists the levels at which a bonus changes and marks the one that holds at the present grade.
 * `initView` stores what to show, fills the list and scrolls to that row; later updates refill it
 * without scrolling.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { MilitaryShowType } from "../MilitaryConst";
import { type LevelsParams, levelsOf } from "./levels";
import { MilitaryAdditionItem } from "./MilitaryAdditionItem";

/** What one building or one kind of soldiers adds to the team from each level on. */
export class MilitaryAdditionList extends Popup {
  @BindView(List) private list!: List;

  private shown: LevelsParams = { showType: MilitaryShowType.Building, id: 0 };

  override onEnable() {
    follow(this, this.show, EventConfig.BUILDING_INFO_UPDATE, EventConfig.SOLDIER_INFO_UPDATE);
  }

  override initView(entry: ViewInfo, params: LevelsParams) {
    super.initView(entry, params);
    this.shown = params;
    this.list.scrollTo(Math.max(0, this.show()));
  }

  /** Fills the list; answers which row holds now. */
  private show() {
    const { bonuses, grade } = levelsOf(this.shown.showType, this.shown.id);
    const levels = Object.keys(bonuses).map(Number);
    // The last level not above the grade. With levels 1, 5 and 10 at grade 7 this is index 1, and
    // the rows get -1, 0 and 1 as `ahead`. Below the first level it is -1, so the rows all count
    // as still ahead, and `initView` scrolls to 0.
    const current = levels.findLastIndex((level) => level <= grade);
    fillList(this.list, MilitaryAdditionItem, levels, (row, level, i) =>
      row.updateData(level, bonuses, i - current),
    );
    return current;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MILITARY_ADDITION_LIST: MilitaryAdditionList;
  }
}
