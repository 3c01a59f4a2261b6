/*
 * Lets the player choose how many pills to take and previews the stamina they give. A click sends
 * the request and remembers the stamina of that moment; the answer comes back through AdventurePto
 * as ADVENTURE_INFO. The same event also reports points that come with time, so the rise since the
 * request decides whether the pills have worked and the popup may close.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { Growth } from "@/foundation/widget/Growth";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { AdventurePto } from "./AdventurePto";

/** Restores stamina with pills. */
export class AdventureUseView extends Popup {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblEffect!: Label;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(Growth) private strength!: Growth;
  @BindView(Button) private btnUse!: Button;

  /** The player has asked for pills to be taken, at so much stamina. */
  private askedAt: number | undefined;

  override onLoad() {
    super.onLoad();
    this.picker.picked.on(this.showGain, this);
  }

  override onEnable() {
    hear(this, this.onStrength, EventConfig.ADVENTURE_INFO);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { recvEnergyItemId: pill, recvNum } = AdventurePto.misc;
    this.item.showHeld(pill);
    this.lblEffect.text = `每颗${ItemPto.nameOf(pill)}恢复${recvNum}点体力`;
    // At least one pill is chosen; the upper limit is given as a function that counts those held.
    this.picker.setLimits(1, () => ItemPto.getItemCounts(pill));
    this.showGain();
  }

  override onClickHandler(button: Button) {
    playClick();
    const { amount } = this.picker;
    if (button !== this.btnUse || !ItemPto.checkItemEnough(AdventurePto.misc.recvEnergyItemId, amount))
      return;
    // The stamina is remembered only if the call reports that the request went out; otherwise
    // later updates would be measured against a request never made.
    if (AdventurePto.rpc_server_adventure_add_energy(amount)) this.askedAt = AdventurePto.leftStrength;
  }

  private showGain() {
    const { leftStrength, misc } = AdventurePto;
    // With stamina 12, 3 pills and recvNum 5, this shows 12 and 27. The sum is not cut at
    // maxEnergy.
    this.strength.show(`${leftStrength}`, `${leftStrength + this.picker.amount * misc.recvNum}`);
  }

  private onStrength() {
    // Asked at 12 with recvNum 5, a rise to 13 is only a point that came with time and refreshes
    // the preview; 17 or more means that the pills were taken. The gain of one pill is enough,
    // however many were asked for.
    if (this.askedAt === undefined || AdventurePto.leftStrength < this.askedAt + AdventurePto.misc.recvNum)
      return this.showGain();
    showTips("使用成功");
    this.closeView();
  }
}
