/*
 * Pages through a list of ids, showing either the building page or the soldier page for the
 * current one. `initView` takes the type and the ids, then hands over to `turnTo`, through which
 * the arrows go as well. `turnTo` moves the index and brings title, page and red dot into line
 * with it. The archive and bonus popups open for whatever id is current.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { hasRewardWaiting, MilitaryShowType } from "../MilitaryConst";
import { BuildingPage } from "./BuildingPage";
import { type LevelsParams, levelsOf } from "./levels";
import { SoldierPage } from "./SoldierPage";

/** What the pager is opened with. */
export interface MilitaryDetailParams {
  /**
   * Applies to the whole list: ids of buildings and of soldiers cannot be mixed in one pager.
   */
  showType: MilitaryShowType;
  /** The templates or the kinds of soldiers to page through. */
  itemIdList: number[];
  /**
   * Index into `itemIdList`, not an id.
   */
  showIdx: number;
}

/** One building or one kind of soldiers at a time, with arrows to the others. */
export class MilitaryDetailView extends Popup {
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView(BuildingPage) private buildingPage!: BuildingPage;
  @BindView(SoldierPage) private soldierPage!: SoldierPage;
  @BindView(Button) private btnPre!: Button;
  @BindView(Button) private btnNext!: Button;
  @BindView(Button) private btnArchive!: Button;
  @BindView(Button) private btnAddition!: Button;
  @BindView() private redArchive!: Node;

  private showType = MilitaryShowType.Building;
  private itemIdList: number[] = [];
  private showIdx = 0;

  /**
   * Derived from list and index, so it changes the moment `showIdx` does.
   */
  private get id() {
    return this.itemIdList[this.showIdx];
  }

  override onEnable() {
    const {
      BUILDING_INFO_UPDATE,
      BUILDING_GET_ARCHIVE_REWARD,
      SOLDIER_INFO_UPDATE,
      SOLDIER_GET_ARCHIVE_REWARD,
    } = EventConfig;
    // These events can change the grade or the claims on which the dot depends; the page itself
    // does its own listening.
    hear(
      this,
      this.showDot,
      BUILDING_INFO_UPDATE,
      BUILDING_GET_ARCHIVE_REWARD,
      SOLDIER_INFO_UPDATE,
      SOLDIER_GET_ARCHIVE_REWARD,
    );
  }

  override initView(entry: ViewInfo, params: MilitaryDetailParams) {
    super.initView(entry, params);
    const isBuilding = params.showType === MilitaryShowType.Building;
    this.showType = params.showType;
    // The caller's array is kept, not copied. This view just reads it and relies on its order
    // staying the same.
    this.itemIdList = params.itemIdList;
    this.imgScene.loadSpriteFrame(isBuilding ? "ui/military/camp" : "ui/military/drill_ground");
    this.buildingPage.node.active = isBuilding;
    this.soldierPage.node.active = !isBuilding;
    // Comes after type, list and page switches, since `turnTo` uses the type and the list to find
    // the name and the page.
    this.turnTo(params.showIdx);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnPre) this.turnTo(this.showIdx - 1);
    else if (button === this.btnNext) this.turnTo(this.showIdx + 1);
    else if (button === this.btnArchive) this.openLevels(ViewConfig.MILITARY_ARCHIVE_VIEW);
    else if (button === this.btnAddition) this.openLevels(ViewConfig.MILITARY_ADDITION_LIST);
  }

  private turnTo(index: number) {
    const { length } = this.itemIdList;
    // Wraps at both ends. With 4 ids, -1 becomes 3 % 4 = 3 and 4 becomes 8 % 4 = 0. The list must
    // not be empty, as a remainder by 0 is NaN and leaves no id.
    this.showIdx = (index + length) % length;
    this.bg.setTitle(levelsOf(this.showType, this.id).name);
    (this.showType === MilitaryShowType.Building ? this.buildingPage : this.soldierPage).show(this.id);
    this.showDot();
  }

  private showDot() {
    // Read afresh on each call, so a claim made in the archive popup counts as soon as its event
    // comes.
    const { rewards, grade, claimed } = levelsOf(this.showType, this.id);
    this.redArchive.active = hasRewardWaiting(rewards, grade, claimed);
  }

  private openLevels(entry: ViewInfo<[params: LevelsParams]>) {
    openView(entry, { showType: this.showType, id: this.id });
  }
}

/**
 * Merges into the interface declared in `ViewConfig`; it tells the compiler which class belongs to
 * the view and adds nothing at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MILITARY_DETAIL_VIEW: MilitaryDetailView;
  }
}
