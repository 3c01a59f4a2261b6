/*
 * Draws one row of the ladder and sends the player's taps on it to the server. The row's state
 * follows from its level, the level to fight next and the player's lord level, and it decides
 * which button, reward and lock text appear. What can change while the ladder stays open, the
 * sweeps left and their price, is drawn by a separate step that the view can repeat alone. That
 * step relies on the visibility set by the full update, so the full update has to come first. A
 * free sweep is sent at once, a paid one only after a question.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getGeneralCity } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, setUsable, showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GeneralTables } from "@/generals/GeneralTables";
import { askToPay } from "@/home/items/askToPay";
import { ItemPto } from "@/home/items/ItemPto";
import { LordPto } from "@/home/lord/LordPto";
import { lordRow } from "@/home/lord/lordRank";
import { figureOf } from "@/pve/common/figureOf";
import { LevelState, levelState } from "./levelState";
import { TrialMingjiangPto } from "./TrialMingjiangPto";

/** A level of the famous generals: who guards it, what it brings, and what the player may do there. */
export class TrialMingjiangItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(SpriteExtends) private headImg!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lplHome!: Label;
  @BindView(Label) private lblStep!: Label;
  @BindView(ItemRack) private listItem!: ItemRack;
  @BindView() private imgTag!: Node;
  @BindView() private imgLock!: Node;
  @BindView(Label) private lblLock!: Label;
  @BindView(Button) private btnChallenge!: Button;
  @BindView(Button) private btnSwap!: Button;
  @BindView(Label) private lblSwap!: Label;
  @BindView(SpriteExtends) private iconCost!: SpriteExtends;
  @BindView(Label) private lblCost!: Label;
  @BindView() private swapRed!: Node;

  /** Whether this is the level to challenge; the guide finds the row by it. */
  get isNext(): boolean {
    // Read from the button's visibility, not from a stored state, so it holds only once the row
    // has been given its level.
    return this.btnChallenge.node.active;
  }

  /** Shows a level. */
  updateData(level: number) {
    const row = TrialMingjiangPto.getLevel(level);
    // A level without a row in the table leaves the row as it was drawn before.
    if (!row) return;
    const general = GeneralTables.getGenTable(row.general_id);
    const state = levelState(level, TrialMingjiangPto.curLevel, LordPto.info.lv >= row.lordLv);
    // Levels already beaten show what a sweep brings, the others what the first victory brings.
    const isBehind = state === LevelState.CLEARED || state === LevelState.SWEEP;
    const isLocked = state === LevelState.LOCKED || state === LevelState.RANK_LOCKED;
    this.bgSp.loadSpriteFrame(
      state === LevelState.CHALLENGE ? "bg_challenge_02" : "bg_challenge_01",
      UrlConfig.TRIAL_MJ_ATLAS,
    );
    this.headImg.loadSpriteFrame(figureOf(row.general_id));
    this.lblName.text = general?.name ?? "";
    this.lplHome.text = getGeneralCity(general?.home ?? 0);
    this.lblStep.text = rankOf(level);
    this.listItem.showItems(isBehind ? row.mopReward : row.reward);
    this.imgTag.active = state === LevelState.CLEARED;
    this.imgLock.active = isLocked;
    // A level locked by the ladder names the rank of the level before it, which has to be cleared;
    // otherwise the text is the lord rank that this level itself asks for.
    this.lblLock.text = state === LevelState.LOCKED ? `通关${rankOf(level - 1)}` : rankOf(level);
    this.btnChallenge.node.active = state === LevelState.CHALLENGE;
    this.btnSwap.node.active = state === LevelState.SWEEP;
    this.lblSwap.node.active = state === LevelState.SWEEP;
    // Must follow the lines that show or hide the sweep label, since it does nothing while that
    // label is hidden.
    this.updateItem();
    this.updateSwapRed();
  }

  /** Shows the sweeps that are left and the price of the next one, as the player's items stand. */
  updateItem() {
    // The view calls this on all its rows whenever items change, and just a row that offers a
    // sweep has anything to redraw.
    if (!this.lblSwap.node.active) return;
    const { swapCost: cost, curMopUpCnt } = TrialMingjiangPto;
    const most = TrialMingjiangPto.getMaxSwap();
    const isPaid = cost !== undefined && cost.amount > 0;
    // The daily limit can shrink below the sweeps already made when the month card ends: 5 made
    // with a limit of 3 shows 0/3, not -2/3.
    this.lblSwap.text = `今日次数: ${Math.max(0, most - curMopUpCnt)}/${most}`;
    // Three cases: a price, a free sweep (amount 0), and none left today (no price at all).
    this.lblCost.text = isPaid ? `${cost.amount}` : cost ? "免费速战" : "速战";
    this.lblCost.color = isPaid && ItemPto.getItemCounts(cost.id) < cost.amount ? "#ff0000" : "#ffffff";
    this.lblCost.node.x = isPaid ? 18 : 0;
    this.iconCost.node.active = isPaid;
    if (isPaid) this.iconCost.loadSpriteFrame(...UrlConfig.getItemSmallIconById(cost.id));
    // Too few items only turn the price red; the button goes out of use only when no sweep is
    // left.
    setUsable(this.btnSwap, cost !== undefined);
  }

  /** Shows whether a free sweep waits. */
  updateSwapRed() {
    showDot(this.swapRed, RedDotConfig.TRIAL_MJ_SWAP);
  }

  override onClickHandler(button: Button) {
    playClick();
    // The free sweep is recognised by an amount of exactly 0. A missing price is not 0 and so
    // takes the last branch.
    if (button === this.btnChallenge) TrialMingjiangPto.rpc_server_trial_mingjiang_fight();
    else if (TrialMingjiangPto.swapCost?.amount === 0) TrialMingjiangPto.rpc_server_trial_mingjiang_mop_up();
    else offerSweep();
  }
}

/** Whoever taps on after the free sweep is asked before he pays for another. */
function offerSweep() {
  // The price is passed as a function, so each call reads it afresh, and it yields nothing once
  // the day's sweeps are used up. The event is the one sent after a new count has been stored.
  askToPay(
    () => TrialMingjiangPto.swapCost && { ...TrialMingjiangPto.swapCost, question: "是否花费%s速战1次?" },
    TrialMingjiangPto.rpc_server_trial_mingjiang_mop_up,
    EventConfig.TRIAL_MJ_INFO_UPDATE,
  );
}

/** The name of the lord rank that opens a level. */
function rankOf(level: number): string {
  // A level without a row counts as lord level 0, and a lord level without a rank is shown as its
  // bare number.
  const lordLv = TrialMingjiangPto.getLevel(level)?.lordLv ?? 0;
  return lordRow(lordLv)?.name ?? `${lordLv}`;
}
