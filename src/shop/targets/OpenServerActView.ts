/*
 * Shows the opening event on three tabs, two of missions and one of packs, with the activity score
 * drawn whichever tab is open. Missions and score come from `MissionPto`, packs and the end time
 * from `StartupTargetPto`, so the view keeps no data of its own. Every redraw goes through `show`,
 * which ends the view when the event no longer runs.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { List } from "@/foundation/widget/list/List";
import { fillTabs, type Tab } from "@/foundation/widget/tabs/fillTabs";
import { ScoreBoxItem } from "@/home/missions/cells/ScoreBoxItem";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import { scoreBoxes } from "@/home/missions/scoreBoxes";
import { OfferView } from "../common/OfferView";
import { ActivityGiftItem } from "./ActivityGiftItem";
import { StartupMissionItem } from "./StartupMissionItem";
import { StartupTargetPto } from "./StartupTargetPto";

/** Tabs without a kind of missions list the packs. */
const TABS: (Tab & { kind?: Mission_Type })[] = [
  { name: "诸侯任务", dot: RedDotConfig.ACTIVITY_ZHZS_TASK, kind: Mission_Type.ZHZS_TASK },
  { name: "战力目标", dot: RedDotConfig.ACTIVITY_ZHZS_WAR, kind: Mission_Type.ZHZS_FORCE_TASK },
  { name: "诸侯礼包", dot: RedDotConfig.ACTIVITY_ZHZS_GIFT },
];

/** The opening event of a server: tasks with their score, force targets and packs. */
export class OpenServerActView extends OfferView {
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(Label) private lblScore!: Label;
  @BindView(ScoreTrack) private track!: ScoreTrack;
  @BindView(List) private tabs!: List;
  @BindView(List) private taskList!: List;
  @BindView(List) private giftList!: List;

  /**
   * Missions change without any news from the event itself, so their events are listed beside
   * `START_UP_UPDATE`.
   */
  protected readonly events = [
    EventConfig.START_UP_UPDATE,
    EventConfig.MISSION_UPDATE,
    EventConfig.MISSION_COMPLETE,
    EventConfig.MISSION_ACHIEVE,
    EventConfig.MISSION_UPDATE_PROGRESS,
    EventConfig.MISSION_UPDATE_SCORE,
  ];

  override initView(entry?: ViewInfo) {
    fillTabs(this.tabs, TABS);
    // Chosen without a callback and before the base class sets up, so that `show` finds a valid
    // index into `TABS` whenever it is first called.
    this.tabs.selectedIdNoCallBack = 0;
    // Both mission tabs share `taskList`, so a new tab starts at its top. A redraw for other
    // reasons calls `show` alone and does not scroll the player away from his place.
    whenChosen(this.tabs, () => {
      this.show();
      this.taskList.scrollTo(0);
    });
    super.initView(entry);
  }

  override updateARedPointNum() {
    this.tabs.updateAll();
  }

  protected show() {
    // A `finishTick` of 0, as before the server has told, counts as closed too.
    if (!StartupTargetPto.isOpen) return this.end();
    // The packs tab has no `kind`; that gives an empty mission list and decides below which of the
    // two lists is visible.
    const { kind } = TABS[this.tabs.selectedId];
    const missions = kind ? MissionPto.getMissionList(kind).sort(MissionPto.doSort) : [];
    this.lblTime.countTo(StartupTargetPto.startUpInfo.finishTick);
    this.showScore();
    this.taskList.node.active = kind !== undefined;
    this.giftList.node.active = kind === undefined;
    fillList(this.taskList, StartupMissionItem, missions, (row, { id }) => row.updateData(id));
    // Rows get just the key and look up the table row and the bought count themselves, so they
    // read the state at the time of filling.
    fillList(
      this.giftList,
      ActivityGiftItem,
      knownBy(StartupTargetPto.packs.all, "giftId"),
      (row, { giftId }) => row.updateDate(giftId),
    );
  }

  /**
   * The score belongs to the tasks, not to the force targets. Until its record exists, it shows 0
   * and a track without boxes.
   */
  private showScore() {
    const score = MissionPto.getInfos(Mission_Type.ZHZS_TASK);
    const value = score?.value ?? 0;
    this.lblScore.text = String(value);
    this.track.show(value, score ? scoreBoxes(score) : [], (cell, box) =>
      cell.getComponent(ScoreBoxItem)?.updateData(Mission_Type.ZHZS_TASK, box),
    );
  }
}
