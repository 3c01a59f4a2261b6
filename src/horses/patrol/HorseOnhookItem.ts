/*
 * Draws one patrol place in one of three states and turns touches on it into events or an offer to
 * buy. A place with a horse shows its name and hourly yield, a free one a plus, and a locked one
 * its price or the hint that the monthly card opens it. Adding and switching are only announced,
 * together with the slot, and the patrol view decides which horse to send. Buying is handled here
 * through askToPay.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { HOUR } from "@/foundation/text/DurationText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { askToPay } from "@/home/items/askToPay";
import { HorseRender } from "../cells/HorseRender";
import { HorsePto } from "../HorsePto";
import type { HorseRecord } from "../protocol";
import { horseRow, misc } from "../tables";
import { HorsePatrolPto } from "./HorsePatrolPto";
import { hookIncomeOf, hookSlotPrice, type PatrolSlot, patrolSlots } from "./patrolRules";

/** A place on patrol: taken by a horse, free, or locked. */
export class HorseOnhookItem extends ListItem {
  @BindView(Button) private nodeHorse!: Button;
  @BindView(HorseRender) private itemHorse!: HorseRender;
  @BindView(Label) private lblName!: Label;
  @BindView(SpriteExtends) private iconItem!: SpriteExtends;
  @BindView(Label) private lblSpeed!: Label;
  @BindView() private tagUp!: Node;
  @BindView() private nodeAdd!: Node;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Button) private nodeLock!: Button;
  @BindView(SpriteExtends) private imgIcon!: SpriteExtends;
  @BindView(Label) private lblPrice!: Label;
  @BindView(Label) private lockTips!: Label;

  /**
   * Undefined until the first updateData; a click before that does nothing.
   */
  private slot: PatrolSlot | undefined;

  /** Shows the place; `canUpgrade` when an idle horse would earn more there. */
  updateData(slot: PatrolSlot, canUpgrade: boolean) {
    const horse = HorsePto.getHorseItem(slot.hid);
    this.slot = slot;
    this.nodeHorse.node.active = horse !== undefined;
    // Exactly one of the horse, the plus and the lock should show. The plus needs both an open
    // place and no horse, since a slot may name a hid for which no record is found.
    this.nodeAdd.active = slot.open && !horse;
    this.nodeLock.node.active = !slot.open;
    this.tagUp.active = canUpgrade;
    if (horse) this.showHorse(horse);
    else if (!slot.open) this.showLock(slot);
  }

  override onClickHandler(button: Button) {
    const { slot } = this;
    playClick();
    if (!slot) return;
    // The slot object itself is sent, and the view compares it by identity to recognise a second
    // tap on the same place.
    if (button === this.btnAdd) EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_ADD, slot);
    else if (button === this.nodeHorse) EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_SWITCH, slot);
    else if (button === this.nodeLock) offerPlace();
  }

  private showHorse(horse: HorseRecord) {
    const { hookRewardItemId, hookIncomeRate } = misc();
    this.itemHorse.updateData(horse);
    this.lblName.text = horseRow(horse.tmpId)?.name ?? "";
    this.iconItem.loadSpriteFrame(...UrlConfig.getItemSmallIconById(hookRewardItemId));
    // Only whole periods in an hour count. If the hour holds six and a half periods and the horse
    // earns 3 in each, the label says 3 * 6 = 18.
    this.lblSpeed.text = `${hookIncomeOf(horse) * Math.floor(HOUR / hookIncomeRate)}/小时`;
  }

  private showLock({ id }: PatrolSlot) {
    // A locked place without an id has no price: it comes with the monthly card, so its button is
    // disabled and it shows a plain lock.
    const cost = id ? hookSlotPrice(id) : undefined;
    this.nodeLock.interactable = cost !== undefined;
    if (cost) this.imgIcon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(cost.id));
    else this.imgIcon.loadSpriteFrame("icon_sign_lock03", UrlConfig.COMMON_ATLAS);
    this.lblPrice.text = cost ? String(cost.amount) : "";
    this.lblPrice.node.active = cost !== undefined;
    this.lockTips.text = cost ? "永久开启" : "购买月卡开启";
  }
}

/** The server sells the places in their order, whichever one was touched. */
function offerPlace() {
  askToPay(
    () => {
      // The first place that has an id is the next one for sale, so the price asked may differ
      // from the one on the place that was touched. It is looked up when askToPay calls this, not
      // when the place was drawn.
      const next = patrolSlots(HorsePatrolPto.hookInfo ?? []).find(({ id }) => id)?.id;
      // With no place left to sell there is no price and no question, and undefined says so.
      return next ? { ...hookSlotPrice(next), question: "是否花费%s永久开启巡视位置" } : undefined;
    },
    HorsePatrolPto.rpc_server_horse_extend_hook_slot,
    EventConfig.HORSE_ONHOOK_UPDATE,
  );
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    /**
     * Both events carry the slot as it was last drawn, with its type and hid, which the view needs
     * for the exchange.
     */
    [EventConfig.HORSE_ONHOOK_ADD]: [slot: PatrolSlot];
    [EventConfig.HORSE_ONHOOK_SWITCH]: [slot: PatrolSlot];
  }
}
