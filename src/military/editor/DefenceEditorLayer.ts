import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { onInk } from "@/foundation/kit/colors";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { follow, playClick, setUsable, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { BuildingPto } from "../BuildingPto";
import { BASECAMP_ID, WALL_ID } from "../MilitaryConst";
import type { PlaceCounts } from "../placeCounts";
import type { BuildingRecord } from "../protocol";
import { PlaceBuilidingItem } from "./PlaceBuilidingItem";

/** The editor's controls: what can still be placed, and the buttons that command the grid. */
export class DefenceEditorLayer extends BaseComponent {
  /** The one that exists. */
  static ins: DefenceEditorLayer | undefined;

  @BindView(List) private listBuilding!: List;
  @BindView(Label) private lblWallLeft!: Label;
  @BindView(Label) private lblDefenceLeft!: Label;
  @BindView(Label) private lblHint!: Label;
  @BindView(Button) private btnReset!: Button;
  @BindView(Button) private btnRecom!: Button;
  @BindView(Button) private btnSave!: Button;
  @BindView(Button) private btnRemove!: Button;
  @BindView() private lblEmpty!: Node;
  @BindView() private redSave!: Node;

  private buildings: BuildingRecord[] = [];
  private placed: PlaceCounts = { walls: 0, towers: 0, byTemplate: {} };
  /** The template whose row is framed: the wall while it is drawn, a tower while it is in the hand. */
  private chosen: number | undefined;
  /** Whether the player has changed something himself that is not saved. */
  private hasOwnWork = false;

  override onLoad() {
    DefenceEditorLayer.ins = this;
    this.listBuilding.repeatEventSingle = true;
    this.listBuilding.setRenderHandler(this, this.fillRow);
    this.listBuilding.setSelectHandler(this, (_row, index) => this.choose(this.buildings[index].tmpId));
  }

  override onEnable() {
    follow(this, this.listBuildings, EventConfig.BUILDING_INFO_UPDATE);
    this.listBuildings();
  }

  private listBuildings() {
    const order = ({ tmpId }: BuildingRecord) => BuildingPto.getTable(tmpId)?.order ?? 0;
    this.buildings = BuildingPto.getBuildingList(true)
      .filter(({ tmpId }) => tmpId !== BASECAMP_ID)
      .sort((a, b) => order(a) - order(b));
    this.lblEmpty.active = !this.buildings.length;
    this.redraw();
  }

  override onDestroy() {
    super.onDestroy();
    if (DefenceEditorLayer.ins === this) DefenceEditorLayer.ins = undefined;
  }

  // ---- what the grid reports ---------------------------------------------------------------------------------------

  /** A whole layout has been laid out. */
  updatePlaceCount(walls: number, towers: number, byTemplate: Record<number, number>) {
    this.placed = { walls, towers, byTemplate };
    this.frame(undefined);
  }

  /** A building has been added. */
  onPlaceSuccess(isWall: boolean, tmpId: number) {
    this.count(isWall, tmpId, 1);
    this.frame(isWall && !this.hasRoomFor(WALL_ID) ? undefined : tmpId);
  }

  /** A building of the layout has been removed. */
  onPlaceRemove(isWall: boolean, tmpId: number) {
    this.count(isWall, tmpId, -1);
    this.redraw();
  }

  /** A new building has been removed before it was ever put down. */
  onPlaceCancel(isWall: boolean, tmpId: number) {
    this.onPlaceRemove(isWall, tmpId);
  }

  /** Whether something is lifted that can be removed. */
  onSelectUpdate(removable: boolean) {
    if (removable === this.btnRemove.interactable) return;
    setUsable(this.btnRemove, removable);
    if (!removable && this.chosen !== WALL_ID) this.frame(undefined);
  }

  /** There are unsaved changes, of the player's own or only those of a reset or a recommendation. */
  onFormatEditor(isOwn = true) {
    this.redSave.active = true;
    this.hasOwnWork = isOwn;
  }

  /** There are none. */
  onFormatSave() {
    this.redSave.active = this.hasOwnWork = false;
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    const events = new Map([
      [this.btnReset, EventConfig.DEFENSE_FORAMT_TRY_RESET],
      [this.btnRecom, EventConfig.DEFENSE_FORAMT_USE_RECOMM],
      [this.btnSave, EventConfig.DEFENSE_FORAMT_TRY_SAVE],
      [this.btnRemove, EventConfig.DEFENSE_FORAMT_TRY_REMOVE],
    ]);
    const command = () => EventManager.Instance.emit(events.get(button)!);
    playClick();
    if (button === this.btnReset) this.giveUp("布局尚未保存，是否全部清除？", command);
    else if (button === this.btnRecom) this.giveUp("布局尚未保存，是否替换为推荐阵型？", command);
    else command();
  }

  /** Does what takes the layout away; asks first while it holds something that the player has built and not saved. */
  private giveUp(text: string, command: () => void) {
    const { walls, towers } = this.placed;
    const question: SureTipParams = {
      text,
      sureFun: () => {
        // Whoever presses again before the recommendation has come has agreed already.
        this.hasOwnWork = false;
        command();
      },
      // A save may have been on its way.
      renewal: {
        after: EventConfig.DEFENSE_FORAMT_DATA_UPDATE,
        ask: () => (this.hasOwnWork ? question : undefined),
      },
    };
    if (this.hasOwnWork && walls + towers) SureTipView.openSureTip(question);
    else command();
  }

  private choose(tmpId: number) {
    playClick();
    const stopsWalling = tmpId === WALL_ID && this.chosen === WALL_ID;
    this.frame(undefined);
    if (stopsWalling) return;
    if (!this.hasRoomFor(tmpId)) {
      showTips("已达到可设置的数量上限");
      return;
    }
    if (tmpId === WALL_ID) this.frame(tmpId);
    EventManager.Instance.emit(EventConfig.DEFENSE_FORAMT_TRY_PLACE, tmpId);
  }

  private hasRoomFor(tmpId: number) {
    const { walls, towers, byTemplate } = this.placed;
    const { allowance } = BuildingPto;
    if (tmpId === WALL_ID) return walls < allowance.walls;
    return (
      towers < allowance.towers && (byTemplate[tmpId] ?? 0) < (BuildingPto.getTable(tmpId)?.maxAmount ?? 0)
    );
  }

  private count(isWall: boolean, tmpId: number, by: number) {
    const { placed } = this;
    if (isWall) placed.walls += by;
    else {
      placed.towers += by;
      placed.byTemplate[tmpId] = (placed.byTemplate[tmpId] ?? 0) + by;
    }
  }

  /** Frames a row, or none; walls are drawn only as long as theirs is framed. */
  private frame(tmpId: number | undefined) {
    if (this.chosen === WALL_ID && tmpId !== WALL_ID)
      EventManager.Instance.emit(EventConfig.DEFENSE_FORMAT_CANCEL_WALL);
    this.chosen = tmpId;
    this.redraw();
  }

  private redraw() {
    const { walls, towers } = BuildingPto.allowance;
    showLeft(this.lblWallLeft, walls - this.placed.walls);
    showLeft(this.lblDefenceLeft, towers - this.placed.towers);
    this.lblHint.text = this.chosen === WALL_ID ? "滑动筑墙，再点图标结束" : "单击建筑图标自动放置";
    this.listBuilding.numItems = this.buildings.length;
  }

  private fillRow(node: Node, index: number) {
    const record = this.buildings[index];
    const row = node.getComponent(PlaceBuilidingItem);
    row?.onItemRender(
      record,
      this.placed.byTemplate[record.tmpId],
      this.placed.walls,
      BuildingPto.allowance.walls,
    );
    row?.setSelect(record.tmpId === this.chosen);
  }
}

function showLeft(label: Label, left: number) {
  label.text = String(Math.max(0, left));
  label.color = left > 0 ? onInk.gain : onInk.short;
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.DEFENSE_FORAMT_TRY_PLACE]: [tmpId: number];
  }
}
