/*
 * Shows the camp screen, which switches between buildings and soldiers and lists below either what
 * that side adds to the team. The ids are read from the tables once, at load, and a cell's
 * position doubles as the index for the detail pager. Opening goes through `showTab`, which stores
 * the tab, toggles the panels and ends in `redraw`; the events followed in `onEnable` are tied to
 * `redraw` as well. Since `redraw` fills just the tab on show, the hidden one catches up when the
 * player switches to it.
 */
import { OuterBuildingMinTid } from "@/battle/map/GameObjConst";
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { wholeTable } from "@/foundation/service/tables";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, follow, followDot, openView, playClick, whenChosen } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { List } from "@/foundation/widget/list/List";
import { markTab } from "@/foundation/widget/tabs/markTab";
import { BuildingPto } from "../BuildingPto";
import type { MilitaryDetailParams } from "../detail/MilitaryDetailView";
import { BASECAMP_ID, MilitaryShowType } from "../MilitaryConst";
import type { BuildingRow, SoldierRow } from "../rows";
import { SoldierPto } from "../SoldierPto";
import { BaseCampPanel } from "./BaseCampPanel";
import { ChosenSoldierPanel } from "./ChosenSoldierPanel";
import { MilitaryItem } from "./MilitaryItem";
import { MilitaryPropItem } from "./MilitaryPropItem";
import { teamBonuses } from "./teamBonuses";

const { Building, Soldier } = MilitaryShowType;
/** Letters of the chosen tab. */
const CHOSEN = "#804325";
/** Letters of the other tabs. */
const OTHER = "#866758";

/** The ids of a table's rows that are listed, by the number that `place` gives them. */
function listed<Row>(table: string, place: (row: Row, id: number) => number | false): number[] {
  // Just `false` leaves a row out, so a place of 0 still counts. If ids 5, 7 and 9 get 2, false
  // and 0, then 7 is dropped and the answer is [9, 5]. Table keys are strings, hence the
  // conversion to numbers. Rows with equal places keep the order of the table's keys, as the sort
  // is stable.
  return Object.entries(wholeTable<Row>(table))
    .map(([key, row]) => ({ id: Number(key), at: place(row, Number(key)) }))
    .filter(({ at }) => at !== false)
    .sort((a, b) => Number(a.at) - Number(b.at))
    .map(({ id }) => id);
}

/** The camp: buildings under one tab, kinds of soldiers under the other, and what they add to the team. */
export class MilitaryView extends BaseView {
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView(ResItem) private res!: ResItem;
  @BindView(BaseCampPanel) private campPanel!: BaseCampPanel;
  @BindView(ChosenSoldierPanel) private soldierPanel!: ChosenSoldierPanel;
  @BindView(List) private buildingList!: List;
  @BindView(List) private soldierList!: List;
  @BindView(CellRack) private propList!: CellRack;
  @BindView(Button) private btnBuilding!: Button;
  @BindView(Button) private btnSoldier!: Button;
  @BindView(Button) private btnClose!: Button;
  @BindView() private redBuilding!: Node;
  @BindView() private redSoldier!: Node;

  /**
   * `redraw` and `openDetail` pick their list by this, so it has to change before either runs for
   * a new tab.
   */
  private showType = Building;
  /**
   * Both id lists are set once in `onLoad` and keep their order afterwards, because cell indexes
   * point into them.
   */
  private buildings: number[] = [];
  private soldiers: number[] = [];

  override onLoad() {
    super.onLoad();
    // The base camp and templates from `OuterBuildingMinTid` upwards give `false` and so stay out
    // of the list.
    this.buildings = listed<BuildingRow>(
      TableConfig.INFO_BUILDING,
      ({ order }, id) => id !== BASECAMP_ID && id < OuterBuildingMinTid && order,
    );
    // A row whose `show` is missing or 0 turns into `false` here; without `Boolean` a 0 would pass
    // the filter and be taken for a place.
    this.soldiers = listed<SoldierRow>(TableConfig.INFO_CHARACTER, ({ show, sort }) => Boolean(show) && sort);
    for (const list of [this.buildingList, this.soldierList]) {
      list.repeatEventSingle = true;
      whenChosen(list, (index) => this.openDetail(index));
    }
    followDot(this, RedDotConfig.MILITARY_BUILDING, this.redBuilding);
    followDot(this, RedDotConfig.MILITARY_SOLDIER, this.redSoldier);
  }

  override onEnable() {
    const {
      BUILDING_INFO_UPDATE,
      SOLDIER_INFO_UPDATE,
      DEFENSE_FORAMT_DATA_UPDATE,
      ITEM_UPDATE,
      PLAYER_GRADE_UP,
    } = EventConfig;
    follow(
      this,
      this.redraw,
      BUILDING_INFO_UPDATE,
      SOLDIER_INFO_UPDATE,
      DEFENSE_FORAMT_DATA_UPDATE,
      ITEM_UPDATE,
      PLAYER_GRADE_UP,
    );
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showTab(Building);
    // `showTab` has drawn by now from the data at hand, so the first picture does not wait for
    // these two requests.
    this.keepFresh(() => {
      SoldierPto.rpc_server_soldier_item_unlock_data();
      SoldierPto.rpc_server_soldier_list();
    });
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnBuilding) this.showTab(Building);
    else if (button === this.btnSoldier) this.showTab(Soldier);
    else if (button === this.btnClose) this.closeView();
  }

  private showTab(type: MilitaryShowType) {
    const isCamp = type === Building;
    this.showType = type;
    markTab(this.btnBuilding, isCamp, isCamp ? CHOSEN : OTHER);
    markTab(this.btnSoldier, !isCamp, isCamp ? OTHER : CHOSEN);
    this.imgScene.loadSpriteFrame(isCamp ? "ui/military/camp" : "ui/military/drill_ground");
    this.campPanel.node.active = isCamp;
    this.buildingList.node.active = isCamp;
    this.soldierPanel.node.active = !isCamp;
    this.soldierList.node.active = !isCamp;
    // The resource on display follows the tab: the base camp's cost item, or the first of the
    // training items. Where the table row or the item is missing, 0 is passed.
    this.res.setResType(
      (isCamp ? BuildingPto.getTable(BASECAMP_ID)?.costItemId : SoldierPto.trainingItems[0]) ?? 0,
    );
    // Comes last because it reads `showType` and fills the list that has just been made active.
    this.redraw();
  }

  private redraw() {
    if (this.showType === Building) {
      this.campPanel.show();
      fillList(this.buildingList, MilitaryItem, this.buildings, showBuilding);
    } else {
      // A chosen soldier who is not among the listed ids gives undefined, so the panel has to cope
      // with having nobody to show.
      this.soldierPanel.show(this.soldiers.find((sid) => sid === SoldierPto.chooseSid));
      fillList(this.soldierList, MilitaryItem, this.soldiers, showSoldier);
      // A guide may be waiting for the first cell.
      EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.soldierList.node);
    }
    // The sums are computed anew on each redraw, for the tab on show. A bonus is a pair of key and
    // value, spread into the two parameters of `setPropData`.
    this.propList.show(
      known(teamBonuses(this.showType), ([key]) => key),
      (cell, bonus) => cell.getComponent(MilitaryPropItem)?.setPropData(...bonus),
    );
  }

  /**
   * The index is valid in the detail view because the list was filled from the very array that is
   * handed over here, in the same order.
   */
  private openDetail(showIdx: number) {
    const { showType } = this;
    const params: MilitaryDetailParams = {
      showType,
      showIdx,
      itemIdList: showType === Building ? this.buildings : this.soldiers,
    };
    openView(ViewConfig.MILITARY_DETAIL_VIEW, params);
  }
}

/**
 * A template without a table row leaves the cell as it is.
 */
function showBuilding(cell: MilitaryItem, tmpId: number) {
  const row = BuildingPto.getTable(tmpId);
  if (row) cell.setBuildItem(row, BuildingPto.recordOrLocked(tmpId));
}

function showSoldier(cell: MilitaryItem, sid: number) {
  const row = SoldierPto.getSoldierTable(sid);
  if (row) cell.setSoldierItem(row, SoldierPto.recordOrLocked(sid));
}
