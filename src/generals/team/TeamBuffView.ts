/*
 * Lists the bonuses of the table grouped by camp and draws them again when the generals change.
 * The rows hold no state of their own about the team, so a complete refill is what brings their
 * lights up to date.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { fillList, follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import type { TeamBuffRow } from "../rows";
import { TeamBuffItem } from "./TeamBuffItem";

/** What three or four generals of one camp bring the team. */
export class TeamBuffView extends Popup {
  @BindView(List) private list!: List;

  override onEnable() {
    follow(this, this.show, EventConfig.GENERAL_UPDATE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    const rows = Object.values(wholeTable<TeamBuffRow>(TableConfig.INFO_GENERAL_TEAM_BUFF));
    // The set keeps the order of first appearance, so camps stand in the order in which the
    // table's values name them; two rows of one camp give a single list row.
    const homes = [...new Set(rows.map(({ homeCond }) => homeCond))];
    const rowsOf = (home: number) => rows.filter(({ homeCond }) => homeCond === home);
    fillList(this.list, TeamBuffItem, homes, (row, home) => row.updateData(home, rowsOf(home)));
  }
}
