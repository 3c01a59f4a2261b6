/*
 * Lists the challenges of the chosen turn, split into attacks and defences by two tabs. The turn
 * buttons and the tabs both lead to showKind, which reads the reports held by
 * LegionBattleRecordsPto and fills the list. Requests go out for the reached turns, and a reply
 * redraws the list only if it belongs to the turn on display.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, hear, whenChosen } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";
import { LegionBattleRecordsPto } from "../LegionBattleRecordsPto";
import { LegionBattleReportItem } from "./LegionBattleReportItem";
import { TurnButtons } from "./TurnButtons";

/** The captions of attacks and of defences. */
const KINDS = ["txt_fuben_txt06", "txt_fuben_txt07"];
const TAB_WIDTH = 240;

/** The challenges of a turn: those that the legion has made, and those that it has met. */
export class LegionBattleReportView extends Popup {
  @BindView(TurnButtons) private turns!: TurnButtons;
  @BindView(List) private tabs!: List;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onLoad() {
    super.onLoad();
    whenChosen(this.tabs, (index) => this.showKind(index));
  }

  override onEnable() {
    hear(this, this.onReports, EventConfig.LEGION_BATTLE_FIGHT_REPORT);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillList(this.tabs, FightTypeTapItem, KINDS, (tab, picture) =>
      tab.updateDate(picture, UrlConfig.MATCH_ATLAS, TAB_WIDTH),
    );
    // TurnButtons calls back at once from within offer, so the tabs have to be filled before this.
    // Choosing a turn brings the dialog back to the first tab.
    this.turns.offer(() => {
      this.tabs.selectedId = 0;
    });
    this.keepFresh(() => {
      // Each reached turn is asked for, not just the chosen one, so reports for the other turn can
      // be there before the player switches to it.
      for (const turn of this.turns.reached) LegionBattleRecordsPto.rpc_server_legion_battle_report(turn);
    }, EventConfig.LEGION_BATTLE_LEGION_STATUS);
  }

  private onReports(turn: number) {
    // Writing the index back to the tabs is meant to run showKind again with the new reports.
    // Math.max turns a negative index, when no tab is chosen, into 0 and keeps tab 1 as it is.
    if (turn === this.turns.turn) this.tabs.selectedId = Math.max(0, this.tabs.selectedId);
  }

  private showKind(index: number) {
    // Kinds count from 1 while tabs count from 0: tab 0 asks for kind 1, the attacks, and tab 1
    // for kind 2, the defences.
    const reports = LegionBattleRecordsPto.getFightReports(this.turns.turn, index + 1);
    fillList(
      this.list,
      LegionBattleReportItem,
      reports && known(reports, ({ atker, fightTime }) => `${atker} ${fightTime}`),
      (row, report) => row.updateData(report),
      this.nodeEmpty,
    );
  }
}
