import { OuterBuildingMinTid } from "@/battle/map/GameObjConst";
import { MapConst, type TilePos } from "@/battle/map/MapConst";
import { MapUtil } from "@/battle/map/MapUtil";
import { Component } from "@/engine/Component";
import type { Point } from "@/engine/geometry";
import type { Touch } from "@/engine/touch/Touch";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { follow, hear, showTips } from "@/foundation/view/habits";
import { GeneralPto } from "@/generals/GeneralPto";
import { GameConst } from "@/startup/config/GameConst";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { BuildingPto } from "../BuildingPto";
import { WALL_ID } from "../MilitaryConst";
import { countPlaced } from "../placeCounts";
import { DefenceEditorLayer } from "./DefenceEditorLayer";
import { DefenceLayout } from "./DefenceLayout";
import { DefensePto } from "./DefensePto";
import { LayoutAdvice } from "./LayoutAdvice";
import { LayoutSaver } from "./LayoutSaver";
import { PieceNodes } from "./PieceNodes";

const { GRID_WIDTH, GRID_HEIGHT } = MapConst;

/** The size of a template that the player has, or of the outworks. */
function sizeOf(tmpId: number) {
  const size = BuildingPto.getTable(tmpId)?.size;
  const isKnown = tmpId >= OuterBuildingMinTid || BuildingPto.getBuildingById(tmpId);
  return size && isKnown ? { width: size[0], height: size[1] } : undefined;
}

const filledSlots = () =>
  GeneralPto.teamGenerals.flatMap((general, index) => (general?.gTmpId ? [index + 1] : []));

/** The player's base on the battle's grid. In the editor it turns touches and the screen's events into changes. */
export class DefenceObjectLayer extends Component {
  private readonly layout = new DefenceLayout(sizeOf);
  private readonly advice = new LayoutAdvice(this.layout);
  private readonly saver = new LayoutSaver(this.layout, this, () => this.report());
  /** There from the first load on. */
  private nodes: PieceNodes | undefined;

  private showInEditor = false;
  /** The layout's revision after the last reset or recommendation: what has changed since is the player's own work. */
  private given = 0;
  private baseCampLv = 0;
  /** Whether touches draw pieces of wall. */
  private palaceWalling = false;
  /** The finger that is on the layer; while it has a piece, a second one is ignored. Walls follow each. */
  private finger: Touch | undefined;
  /** While it drags a piece: the distance that has not yet made a step. */
  private moveDiffSum: Point | undefined;

  /** Whether there are unsaved changes. */
  get isEditor(): boolean {
    return this.saver.hasChanges;
  }

  /** Whether the layout is on its way to the server as it is. */
  get isSaving(): boolean {
    return this.saver.isSaving;
  }

  private get screen() {
    return this.showInEditor ? DefenceEditorLayer.ins : undefined;
  }

  /** Says, before the layer is enabled, whether it edits the base or only shows it. */
  setLayerStatus(editor: boolean) {
    this.showInEditor = editor;
  }

  override onEnable() {
    if (!this.showInEditor) {
      hear(this, this.loadSaved, EventConfig.DEFENSE_FORAMT_DATA_UPDATE);
      return;
    }
    hear(this, this.takeSaved, EventConfig.DEFENSE_FORAMT_DATA_UPDATE);
    follow(this, () => this.nodes?.restyle(), EventConfig.BUILDING_INFO_UPDATE);
    hear(this, this.onTryPlace, EventConfig.DEFENSE_FORAMT_TRY_PLACE);
    hear(this, this.stopWalling, EventConfig.DEFENSE_FORMAT_CANCEL_WALL);
    hear(this, this.reset, EventConfig.DEFENSE_FORAMT_TRY_RESET);
    hear(this, () => this.advice.ask(), EventConfig.DEFENSE_FORAMT_USE_RECOMM);
    hear(this, this.useRecommended, EventConfig.DEFENSE_RECOMM_DATA_UPDATE);
    hear(this, this.remove, EventConfig.DEFENSE_FORAMT_TRY_REMOVE);
    hear(this, this.tryToSave, EventConfig.DEFENSE_FORAMT_TRY_SAVE);
    hear(this, this.saver.onReconnect, EventConfig.GAME_RECONNECT);
    hear(this, this.saver.onPassedOver, EventConfig.CALL_PASSED_OVER);
    const { touch } = this.node;
    touch.on("start", this.onTouchStart, this);
    touch.on("move", this.onTouchMove, this);
    touch.on("end", this.onTouchEnd, this);
    touch.on("cancel", this.onTouchEnd, this);
  }

  override start() {
    this.nodes = new PieceNodes(this.node, this.layout);
    this.baseCampLv = BuildingPto.baseCampLv;
    this.loadSaved();
    if (this.showInEditor) this.takeUpDraft();
    EventManager.Instance.emit(EventConfig.DEFENSE_OBJECT_INIT);
  }

  override onDisable() {
    if (this.showInEditor && GameConst.IS_IN_BATTLE) this.keepDraft();
    EventManager.Instance.removeAll(this);
    this.node.touch.offOwner(this);
    this.finger = undefined;
  }

  /** The screen shows again: the team and the buildings' levels may be others by now. */
  onShowView() {
    if (!this.nodes) return;
    if (this.baseCampLv !== BuildingPto.baseCampLv && openLock(UnLockConfig.CF)) this.advice.ask();
    this.baseCampLv = BuildingPto.baseCampLv;
    this.layout.setTeam(filledSlots());
    this.redraw();
    this.nodes.restyle();
  }

  /** The first building of a template. */
  getBuildingNode(tmpId: number) {
    return this.nodes?.buildingOf(tmpId);
  }

  /** Puts the lifted piece down; when it does not fit, tells the player and answers false. */
  checkCurFit(): boolean {
    const isDown = this.layout.putDown();
    if (isDown) this.redraw();
    else showTips("请先正确放置当前编辑节点");
    return isDown;
  }

  // ---- saving ------------------------------------------------------------------------------------------------------

  /** Asks whether to save, if there is something to save. */
  tryToSave() {
    if (!this.checkCurFit()) return;
    if (!this.isEditor) {
      showTips("无更新");
      return;
    }
    const sureFun = () => this.saver.save();
    if (this.isSaving) {
      sureFun();
      return;
    }
    SureTipView.openSureTip({
      title: "保存",
      text: "是否保存当前编辑？",
      sureStr: "保存",
      cancelStr: "取消",
      sureFun,
    });
  }

  /** Saves what is put down, without a question; `afterwards` runs once the server has kept it. */
  saveByExit(afterwards?: () => void) {
    this.saver.save(afterwards);
  }

  // ---- the screen's commands ---------------------------------------------------------------------------------------

  private loadSaved() {
    this.layout.load(DefensePto.getDefenseData(), filledSlots());
    this.showWhole();
  }

  /** The saved layout has come: the editor shows it, unless the player has changed something since. */
  private takeSaved() {
    const { layout, saver } = this;
    const { selected } = layout;
    const isAdding = selected && layout.isNew(selected);
    if (layout.matches(DefensePto.getDefenseData())) saver.settle();
    else if (!saver.hasChanges && !isAdding) this.loadSaved();
    this.report();
  }

  private reset() {
    this.layout.reset();
    this.showGiven();
  }

  private useRecommended() {
    if (this.advice.take()) this.showGiven();
  }

  /** A fight takes the screen away at its own time: the player finds his changes when he is back. */
  private keepDraft() {
    this.layout.putDown();
    DefensePto.draft = this.isEditor ? this.layout.entries : undefined;
  }

  private takeUpDraft() {
    // What was saved last may still be on its way to the server.
    const [sent] = PendingCall.waitingArgs(DefensePto.rpc_server_defense_save).at(-1) ?? [];
    const draft = DefensePto.draft ?? sent;
    DefensePto.draft = undefined;
    if (!draft) return;
    this.layout.replace(draft);
    this.showWhole();
    this.takeSaved();
  }

  private onTryPlace(tmpId: number) {
    this.palaceWalling = tmpId === WALL_ID;
    if (!this.palaceWalling && this.checkCurFit() && !this.tryPlaceBuilding(tmpId))
      showTips("没有足够的空地");
  }

  private stopWalling() {
    this.palaceWalling = false;
  }

  private tryPlaceBuilding(tmpId: number, tile?: TilePos): boolean {
    if (!this.layout.add(tmpId, tile)) return false;
    if (tmpId === WALL_ID) this.layout.putDown();
    this.screen?.onPlaceSuccess(tmpId === WALL_ID, tmpId);
    this.redraw();
    return true;
  }

  private remove() {
    const piece = this.layout.selected;
    if (!piece || !this.layout.canRemove) return;
    const isWall = piece.tmpId === WALL_ID;
    if (this.layout.isNew(piece)) this.screen?.onPlaceCancel(isWall, piece.tmpId);
    else this.screen?.onPlaceRemove(isWall, piece.tmpId);
    this.layout.remove();
    this.redraw();
  }

  // ---- touches -----------------------------------------------------------------------------------------------------

  private onTouchStart(touch: Touch) {
    // One that has taken nothing may be the thumb that holds the phone.
    if (!GameConst.IS_EDITOR || (this.finger && this.moveDiffSum && !this.palaceWalling)) return;
    const point = this.node.toLocal(touch.point);
    const piece = this.nodes?.pieceAt(point);
    const isAgain = piece !== undefined && piece === this.layout.selected;
    if (!isAgain && !this.checkCurFit()) return;
    this.finger = touch;
    this.moveDiffSum = piece && { x: 0, y: 0 };
    if (piece) this.layout.select(piece);
    this.redraw();
    this.drawWall(point);
  }

  private onTouchMove(touch: Touch) {
    const { point, moved } = touch;
    if (!this.palaceWalling) {
      if (touch === this.finger) this.drag(moved);
      return;
    }
    // A quick finger crosses several tiles between two reports.
    const steps = Math.ceil(Math.hypot(moved.x, moved.y) / (GRID_WIDTH / 2));
    for (let left = steps - 1; left >= 0; left--)
      this.drawWall(
        this.node.toLocal({ x: point.x - (moved.x * left) / steps, y: point.y - (moved.y * left) / steps }),
      );
  }

  private onTouchEnd(touch: Touch) {
    if (touch !== this.finger) return;
    this.finger = undefined;
    if (this.palaceWalling && this.layout.putDown()) this.redraw();
  }

  private drag(moved: Point) {
    const sum = this.moveDiffSum;
    if (!sum) return;
    sum.x += moved.x;
    sum.y += moved.y;
    const { revision } = this.layout;
    const [right, up] = [Math.sign(sum.x), Math.sign(sum.y)];
    // Tile by tile, and each way for itself: a finger that has left the area takes the piece up to its edge, and along it.
    while (right * sum.x >= GRID_WIDTH && this.layout.move(right, 0)) sum.x -= right * GRID_WIDTH;
    while (up * sum.y >= GRID_HEIGHT && this.layout.move(0, up)) sum.y -= up * GRID_HEIGHT;
    if (this.layout.revision === revision) return;
    this.nodes?.follow();
    this.report();
  }

  private drawWall({ x, y }: Point) {
    const tile = MapUtil.xy2rowCol(x, y);
    if (this.palaceWalling && this.layout.isBare(tile) && this.layout.putDown())
      this.tryPlaceBuilding(WALL_ID, tile);
  }

  // ---- showing -----------------------------------------------------------------------------------------------------

  private showGiven() {
    this.given = this.layout.revision;
    this.showWhole();
  }

  private showWhole() {
    const { walls, towers, byTemplate } = countPlaced(this.layout.entries);
    this.screen?.updatePlaceCount(walls, towers, byTemplate);
    this.redraw();
  }

  private redraw() {
    this.nodes?.redraw();
    this.report();
  }

  private report() {
    this.screen?.onSelectUpdate(this.layout.canRemove);
    if (this.isEditor) this.screen?.onFormatEditor(this.layout.revision !== this.given);
    else this.screen?.onFormatSave();
  }
}
