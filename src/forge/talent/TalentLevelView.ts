/*
 * Shows the odds of a draw at the present potential beside those that the chosen stones would
 * bring, and asks the server for the raise. A redraw takes the score from TalentPotentialPto and
 * the stock from ItemPto and ends in showPick, which the picker also calls when its amount
 * changes. The button only sends a request; the new score comes back as an event that starts
 * another redraw. At the highest score the present odds stand alone and there is nothing to pick.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { followDot, hear, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ItemPto } from "@/home/items/ItemPto";
import { ALONE, BESIDE, OddsColumn } from "../draws/OddsColumn";
import { weightsOf } from "./odds";
import { TalentPotentialPto } from "./TalentPotentialPto";
import { TalentPto } from "./TalentPto";

const oddsOf = (score: number) => weightsOf(TalentPto.getTalentQua(score));

/** Raises the potential with its stones, and shows beforehand what that does to the odds of a draw. */
export class TalentLevelView extends Popup {
  @BindView(Label) private level!: Label;
  @BindView() private actNode!: Node;
  @BindView(ResItem) private res!: ResItem;
  @BindView() private nowBg!: Node;
  @BindView(OddsColumn) private lb0!: OddsColumn;
  @BindView() private nextNode!: Node;
  @BindView(OddsColumn) private lb1!: OddsColumn;
  @BindView() private max!: Node;
  @BindView() private controls!: Node;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(PriceLabel) private useNum!: PriceLabel;
  @BindView(Button) private btnBuy!: Button;
  @BindView() private buyRed!: Node;

  private get score() {
    return TalentPotentialPto.warTalentInfo?.score ?? 0;
  }

  private get stone() {
    return TalentPto.talentMisc.upScoreCost.itemId;
  }

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.TALENT_LEVEL, this.buyRed);
    this.picker.picked.on(() => this.showPick());
  }

  override onEnable() {
    hear(this, this.redraw, EventConfig.TALENT_LEVEL_UPDATE);
    hear(this, this.celebrate, EventConfig.TALENT_UP_ACT);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.res.setResType(this.stone);
    this.res.hidePlusBtn();
    this.redraw();
  }

  override onClickHandler(button: Button) {
    const { amount } = this.picker;
    if (button !== this.btnBuy || !ItemPto.checkItemEnough(this.stone, amount)) return;
    // While another one waits, what was chosen stays.
    if (!TalentPotentialPto.rpc_server_talent_upscore(amount)) return;
    // The choice returns to one stone because the request is out. The preview still starts from
    // the old score until the server tells the new one.
    this.picker.amount = 1;
    this.showPick();
  }

  private redraw() {
    const room = TalentPto.talentMisc.maxScore - this.score;
    const { width, x } = room > 0 ? BESIDE : ALONE;
    this.level.text = `Lv.${this.score}`;
    this.nowBg.x = x;
    this.lb0.show(oddsOf(this.score), width);
    this.max.active = room <= 0;
    this.nextNode.active = room > 0;
    this.controls.active = room > 0;
    // At the cap the picker and the second column are hidden, so they keep whatever they showed
    // last.
    if (room <= 0) return;
    // The room is fixed at this redraw, while the stock is counted when the picker asks for its
    // limit. With 3 points of room and 10 stones the limit is 3. The present amount is handed back
    // in, so that an update need not cost the player his choice.
    this.picker.setLimits(1, () => Math.min(room, ItemPto.getItemCounts(this.stone)), this.picker.amount);
    this.showPick();
  }

  private showPick() {
    // This `score` is what `amount` stones add, not the potential reached. At 5 points for 2
    // stones, 3 picked stones give 7.5, and the floor leaves 7.
    const { amount, score } = TalentPto.talentMisc.upScoreCost;
    const next = this.score + Math.floor((this.picker.amount / amount) * score);
    this.useNum.show(this.stone, this.picker.amount);
    this.lb1.show(oddsOf(next), BESIDE.width, oddsOf(this.score));
  }

  /**
   * Runs on an event that is sent before the new score is stored, so the score read here would
   * still be the old one.
   */
  private celebrate() {
    playEffect("tx_ui_tf_lw_shengji", this.actNode);
    AudioManager.ins.playSound(AudioConfig.BTN_EQUIP);
  }
}
