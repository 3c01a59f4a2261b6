/*
 * Shows one banner for each entry of copyEntries and leads from a chosen banner to its mode. On
 * opening, the hub asks the server for the states of the unlocked modes and builds the list from
 * what is already known; events that arrive later redraw single banners. Banners and entries are
 * matched by index, so the list must keep the order of copyEntries. Locks are checked again when a
 * banner is chosen.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { fillList, hear, openView, showTips, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LegionBattleSeasonPto } from "@/legion/battle/LegionBattleSeasonPto";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { AlienInvadePto } from "@/pve/invasion/AlienInvadePto";
import { MatchPto } from "@/pvp/match/MatchPto";
import { TrialPto } from "../trial/TrialPto";
import { CopyItem } from "./CopyItem";
import { type CopyEntry, copyEntries } from "./copyEntries";

/** What is asked for when the hub opens, so that the modes start from fresh data. */
const REQUESTS: [unlockId: string, ask: () => void][] = [
  [UnLockConfig.BFSL, () => TrialPto.rpc_server_trial_info()],
  [UnLockConfig.QXZB, () => MatchPto.rpc_server_match_info()],
  [UnLockConfig.SWJG, () => DefenceWarPto.rpc_server_defence_war_info()],
  [UnLockConfig.JTJS, () => LegionBattleSeasonPto.rpc_server_legion_battle_overview()],
  [UnLockConfig.MZRQ, () => AlienInvadePto.rpc_server_alien_invade_info()],
];

/** Event → the mode whose banner it changes. */
const NEWS: [event: EventName, unlockId: string][] = [
  [EventConfig.UPATE_MATCH_SEASON_INFO, UnLockConfig.QXZB],
  [EventConfig.DEFENSE_WAR_INFO, UnLockConfig.SWJG],
  [EventConfig.ALIEN_INVADE_INFO_UPDATE, UnLockConfig.MZRQ],
];

/** The hub of the side modes, one banner each. */
export class CopyActivityView extends Popup {
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    // A banner that was refused stays selected, so choosing it again must still be reported.
    this.list.repeatEventSingle = true;
    whenChosen(this.list, (index) => this.enter(copyEntries[index]));
  }

  override onEnable() {
    hear(this, this.onFuncOpen, EventConfig.FUNC_OPEN);
    // Each event redraws just the banner of its mode, whose state is read anew.
    for (const [event, unlockId] of NEWS) hear(this, () => this.list.updateItem(placeOf(unlockId)), event);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(askForStates);
    this.build();
  }

  override updateARedPointNum() {
    this.build();
  }

  private onFuncOpen(unlockId: string) {
    // Some modes have no entry here, such as JTJS and BFSL, and their opening changes nothing in
    // the hub.
    if (placeOf(unlockId) < 0) return;
    // The mode that just opened was skipped by earlier requests, because it was locked then.
    askForStates();
    this.list.updateAll();
  }

  private build() {
    fillList(this.list, CopyItem, knownBy(copyEntries, "name"), (row, entry) =>
      row.updateData(entry, openLock(entry.lock) !== ""),
    );
    // This comes after the list is filled, so that listeners get the node with its rows requested.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private enter({ lock, toView }: CopyEntry) {
    const isMatch = lock === UnLockConfig.QXZB;
    const season = MatchPto.seasonInfo;
    // The lock's text goes first; the season is looked at only for an unlocked match mode.
    const refusal = openLock(lock) || (isMatch && season?.isAct === 0 ? "赛季未开启" : "");
    if (refusal) showTips(refusal);
    // While the season is still unknown the choice is dropped without a tip, since there is no
    // reason to show yet.
    if (refusal || (isMatch && !season)) return;
    // Only the match view is told that it was opened from the hub.
    openView(toView, isMatch ? { fromCopy: true } : undefined);
    this.closeView();
  }
}

/**
 * Gives -1 for a mode without a banner, which onFuncOpen relies on.
 */
const placeOf = (unlockId: string) => copyEntries.findIndex(({ lock }) => lock === unlockId);

function askForStates() {
  // Modes that are still locked are not asked for; onFuncOpen makes up for it once they open.
  for (const [unlockId, ask] of REQUESTS) if (!openLock(unlockId)) ask();
}
