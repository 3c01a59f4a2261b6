/*
 * Lists the level rewards of one building or kind of soldiers and follows their claiming.
 * `initView` fixes the levels and scrolls to the first unclaimed one, while `fill` looks up grade
 * and claims for a row whenever it runs. A successful claim then updates its own row through
 * `onClaimed`.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList, follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { archiveStatus, MilitaryShowType } from "../MilitaryConst";
import { type LevelsParams, levelsOf } from "./levels";
import { MilitaryArchiveItem } from "./MilitaryArchiveItem";

/** The rewards that the levels of one building or one kind of soldiers bring. */
export class MilitaryArchiveView extends Popup {
  @BindView(List) private list!: List;

  private shown: LevelsParams = { showType: MilitaryShowType.Building, id: 0 };
  private levels: number[] = [];

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.BUILDING_GET_ARCHIVE_REWARD, this.onClaimed, this);
    events.on(EventConfig.SOLDIER_GET_ARCHIVE_REWARD, this.onClaimed, this);
    const { BUILDING_INFO_UPDATE, SOLDIER_INFO_UPDATE, GAME_RECONNECT } = EventConfig;
    // Updates the rows in place: the levels stay those of `initView`, and the scroll position is
    // not set again.
    follow(this, () => this.list.updateAll(), BUILDING_INFO_UPDATE, SOLDIER_INFO_UPDATE, GAME_RECONNECT);
  }

  override initView(entry?: ViewInfo, params = this.shown) {
    super.initView(entry, params);
    const { rewards, claimed } = levelsOf(params.showType, params.id);
    // Has to be stored before `fillList`, because `fill` reads it.
    this.shown = params;
    this.levels = Object.keys(rewards).map(Number);
    fillList(this.list, MilitaryArchiveItem, this.levels, (row, level) => this.fill(row, level));
    // With levels 5, 10 and 15 and just 5 claimed, this scrolls to index 1. Once the last one is
    // claimed too, `findIndex` gives -1 and the list starts at the top.
    this.list.scrollTo(
      Math.max(
        0,
        this.levels.findIndex((level) => !claimed.includes(level)),
      ),
    );
  }

  private fill(row: MilitaryArchiveItem, level: number) {
    const { showType, id } = this.shown;
    const { rewards, grade, claimed } = levelsOf(showType, id);
    row.updateData(showType, id, level, rewards[level], archiveStatus(level, grade, claimed));
  }

  private onClaimed(id: number, level: number, result: number) {
    // Claims for another id are ignored, and so is a result of 0 or less, which leaves the row
    // claimable.
    if (id !== this.shown.id || result <= 0) return;
    // The row may have no cell at the moment, so the chain ends quietly; `fill` reads the claims
    // when it is drawn.
    this.list.getItemByListId(this.levels.indexOf(level))?.getComponent(MilitaryArchiveItem)?.onRewadGot();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MILITARY_ARCHIVE_VIEW: MilitaryArchiveView;
  }
}
