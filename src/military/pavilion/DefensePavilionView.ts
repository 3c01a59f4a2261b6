/*
 * Draws the pavilion's main page from what DefenceWarPto holds and sends the player's next step to
 * the server. Opening the view and the DEFENSE_WAR_INFO event both run updateDefense, which
 * redraws the button each time but asks for the wave and refills the addition slots only when the
 * layer or the chapter has changed. The layer and chapter drawn last are kept in fields for that
 * comparison. The step shown on the main button is kept too, and goOn acts on it when the button
 * is pressed.
 */
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, setUsable, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { ViewPto } from "@/home/lord/ViewPto";
import { Rank_Type } from "@/pvp/Rank_Type";
import type { LayerRow } from "../rows";
import { DefenceWarPto, FightBtnStatus, FightBtnStatusLabel, MAX_PROP_COUNT } from "./DefenceWarPto";
import { AdditionStatus, PavilionAdditionItem } from "./PavilionAdditionItem";
import { PavilionLayerView } from "./PavilionLayerView";

/** The pass of Jiange: the wave that comes next, the additions chosen today, and the one thing to do now. */
export class DefensePavilionView extends BaseView {
  @BindView(PavilionLayerView) private layerView!: PavilionLayerView;
  @BindView(List) private listAddition!: List;
  @BindView(Button) private btnMenu!: Button;
  @BindView(Label) private lblMenu!: Label;
  @BindView() private redDot!: Node;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnTipInfo!: Button;
  @BindView(Button) private btnClose!: Button;

  /** The layer whose wave has been asked for. */
  private curPassLayer = 0;
  /**
   * Chapter for which the slots were last filled; fillAddition reads it to tell which slots are
   * locked.
   */
  private curChpater = 0;
  /** Nothing until the server has told how far the player is. */
  private fightBtnStatus: FightBtnStatus | undefined;

  override onLoad() {
    super.onLoad();
    this.listAddition.setRenderHandler(this, this.fillAddition);
  }

  override onEnable() {
    hear(this, this.updateDefense, EventConfig.DEFENSE_WAR_INFO);
    // The number of slots is fixed, so a change of additions only needs the cells drawn again.
    hear(this, () => this.listAddition.updateAll(), EventConfig.DEFENSE_WAR_PROP_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => DefenceWarPto.rpc_server_defence_war_info());
    // Draws what is held now instead of waiting for the answer to the request above; without info,
    // only the button and the wave's visibility are set.
    this.updateDefense();
  }

  private updateDefense() {
    const layer = DefenceWarPto.curLayer;
    const [info, row] = [DefenceWarPto.getDefenseInfo(), DefenceWarPto.InfoLayer(layer)];
    this.layerView.node.active = row !== undefined;
    // Comes before the early return, because the button must also be right when there is no info
    // or no wave left to show.
    this.showButton();
    if (!info || !row) return;
    // The current layer can lie below the record: with maxPassLayerId 7, layer 5 counts as passed
    // and layer 8 does not.
    this.layerView.setLayerInfo(layer, layer <= info.maxPassLayerId);
    if (layer !== this.curPassLayer) this.showWave(layer, row);
    if (row.cid === this.curChpater) return;
    // Must be stored before the list is filled, since fillAddition compares it with the chapter
    // that unlocks each slot.
    this.curChpater = row.cid;
    this.listAddition.numItems = MAX_PROP_COUNT;
  }

  private showWave(layer: number, { robot_id, soldierInfo }: LayerRow) {
    this.curPassLayer = layer;
    this.layerView.setLayerSoldier(soldierInfo.sid, soldierInfo.grade, soldierInfo.scnt);
    ViewPto.getPlayerScInfo(robot_id, BattleType.PvEUnify, ({ gis }) => {
      // The answer may come after the view is gone or a later layer has been asked for; generals
      // of an old wave are then dropped.
      if (this.isValid && layer === this.curPassLayer) this.layerView.setLayerGenerals(gis);
    });
  }

  private showButton() {
    const status = DefenceWarPto.nextStep;
    // While the next step is unknown, the button carries the label for Fight but cannot be used.
    const canPress = status !== undefined && status !== FightBtnStatus.PassAll;
    this.fightBtnStatus = status;
    this.lblMenu.text = FightBtnStatusLabel[status ?? FightBtnStatus.Fight];
    this.redDot.active = DefenceWarPto.isWaiting;
    setUsable(this.btnMenu, canPress);
  }

  private fillAddition(cell: Node, index: number) {
    const slot = index + 1;
    const addition = DefenceWarPto.getCurPropList()[index];
    const open = addition === undefined ? AdditionStatus.EMPTY : AdditionStatus.FILL;
    // A lock outranks an addition. If slot 3 opened at chapter 4, it would be LOCK in chapter 3,
    // and FILL or EMPTY from chapter 4 on.
    const status = this.curChpater < DefenceWarPto.InfoPropUnlock(slot) ? AdditionStatus.LOCK : open;
    cell.getComponent(PavilionAdditionItem)?.setAddition(slot, status, addition);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnMenu) this.goOn();
    else if (button === this.btnReward)
      openView(ViewConfig.PAVILION_FAST_REWARD_VIEW, { passChapter: passedChapters() });
    else if (button === this.btnRank) openView(ViewConfig.RANK, Rank_Type.DEFENSE_PAVILION);
    else if (button === this.btnTipInfo) showRules(TextConfig.DEFENSE_PAVILION);
    else if (button === this.btnClose) this.closeView();
  }

  /**
   * Statuses other than Fight and FastFight end in the last branch, the choice of additions;
   * showButton has already disabled the button for an unknown step and for PassAll.
   */
  private goOn() {
    const { dayNo } = DefenceWarPto;
    if (this.fightBtnStatus === FightBtnStatus.Fight) DefenceWarPto.rpc_server_defence_war_fight(dayNo);
    else if (this.fightBtnStatus === FightBtnStatus.FastFight)
      DefenceWarPto.rpc_server_defence_war_fast_fight(dayNo);
    else
      openView(ViewConfig.PAVILION_ADDITION_SEL_VIEW, {
        curChapter: this.curChpater,
        leftSelctNum: DefenceWarPto.getDefenseInfo()?.selectPropCnt ?? 0,
      });
  }
}

function passedChapters() {
  // Counts full chapters only: with 10 layers to a chapter, a record of 27 gives 2. Without info
  // the result is 0.
  return Math.floor(
    (DefenceWarPto.getDefenseInfo()?.maxPassLayerId ?? 0) / DefenceWarPto.InfoMisc().chapterLayerNum,
  );
}
