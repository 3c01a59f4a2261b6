/*
 * Shows the mission window as a row of tabs over two pages that take turns. Opening it fills the
 * tabs from `PAGES` and selects one; the selection leads to `choosePage`, which turns back from a
 * locked tab or activates the fitting page and starts it with the tab's kind. Each page serves two
 * kinds, so the kind has to be handed over every time.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { fillList, saysLocked, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { CommonTabItem } from "@/foundation/widget/tabs/CommonTabItem";
import { Mission_Type } from "./MissionConst";
import { MissionDailyTaskView } from "./MissionDailyTaskView";
import { MissionMainTaskView } from "./MissionMainTaskView";

interface Page {
  name: string;
  kind: Mission_Type;
  /** Unlock id; empty for what is always open. */
  lock: string;
  /** Red-dot path. */
  dot?: string;
}

/**
 * The order is that of the tabs, and `choosePage` looks entries up by index. The first must stay
 * without a lock, since it is the fallback when another tab cannot be shown.
 */
const PAGES: Page[] = [
  { name: "主线", kind: Mission_Type.MAIN_TASK, lock: "" },
  {
    name: "每日",
    kind: Mission_Type.DAILY_TASK,
    lock: UnLockConfig.RCRW,
    dot: RedDotConfig.TASK_DAILY,
  },
  { name: "每周", kind: Mission_Type.WEEK_TASK, lock: UnLockConfig.ZCRW, dot: RedDotConfig.TASK_WEEK },
  { name: "成就", kind: Mission_Type.ZHUGONG_TASK, lock: "", dot: RedDotConfig.ZHUGONG_TASK },
];

/** The player's missions: the main line, the day's, the week's, and those for the next rank as a lord. */
export class MissionView extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(MissionMainTaskView) private mainPage!: MissionMainTaskView;
  @BindView(MissionDailyTaskView) private dailyPage!: MissionDailyTaskView;

  override onLoad() {
    super.onLoad();
    whenChosen(this.itemTap, (index, previous) => this.choosePage(index, previous));
  }

  /** Opens on the kind in `selectType`, else on the day's missions; on the main line while those are locked. */
  override initView(entry: ViewInfo, params?: { selectType?: Mission_Type }) {
    super.initView(entry, params);
    fillList(this.itemTap, CommonTabItem, knownBy(PAGES, "kind"), (tab, { name, lock, dot }) =>
      tab.updateData(name, !openLock(lock), dot),
    );
    const wanted = params?.selectType ?? Mission_Type.DAILY_TASK;
    // `openLock` gives a truthy value while the lock still holds. A locked kind, or one without a
    // tab, yields -1, which becomes 0 below, the main line.
    const index = PAGES.findIndex(({ kind, lock }) => kind === wanted && !openLock(lock));
    this.itemTap.selectedId = Math.max(0, index);
  }

  private choosePage(index: number, previous: number | null) {
    const { kind, lock } = PAGES[index];
    if (saysLocked(lock)) {
      // The tab has already switched, so it is set back to the one whose page is still showing,
      // without running this method again.
      this.itemTap.selectedIdNoCallBack = previous ?? 0;
      return;
    }
    // Achievements have no activity score and share the page of the main line.
    const isScored = kind === Mission_Type.DAILY_TASK || kind === Mission_Type.WEEK_TASK;
    this.dailyPage.node.active = isScored;
    this.mainPage.node.active = !isScored;
    if (isScored) this.dailyPage.initView(ViewConfig.MISSION_DAILY_TASK, kind);
    else this.mainPage.initView(ViewConfig.MISSION_MAIN_TASK, kind);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MISSION_VIEW: MissionView;
  }
}
