/*
 * Runs the patrol screen: it lists the places, shows the horses on their round, draws the bar of
 * waiting feed, and sends horses out or exchanges them. Drawing works from what HorsePatrolPto
 * holds, and requests change the screen only through the events that follow. When filling all
 * places takes several requests, `isGathering` holds back the drawing until `redraw` does it for
 * list and bar together. The bar also redraws itself by a timer while feed is still growing.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, hear, playClick, showDot, showTips } from "@/foundation/view/habits";
import { known, knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { HorseFigure } from "../cells/HorseFigure";
import { HookType } from "../HorseConst";
import { misc, priceOf } from "../tables";
import { HorseOnhookItem } from "./HorseOnhookItem";
import { HorsePatrolPto } from "./HorsePatrolPto";
import {
  earnsMore,
  horsesOf,
  idleHorses,
  type PatrolSlot,
  patrolSlots,
  planPatrol,
  roomOf,
  waitingIncome,
} from "./patrolRules";

/** Seconds for which the answers to several requests are gathered before the screen is drawn. */
const GATHERING = 0.05;
/** Times that the bar is drawn in one period. */
const DRAWS = 6;
const NONE_IDLE = "没有空闲的坐骑";

/** The patrol: its places, and the feed that it has earned. */
export class HorseOnhookView extends Popup {
  /** The horses on their round; as long as there are none, the best idle one waits behind the fence. */
  @BindView(CellRack) private herd!: CellRack;
  @BindView(HorseFigure) private waiting!: HorseFigure;
  @BindView(SpriteExtends) private iconCoin!: SpriteExtends;
  @BindView(ProgressBar) private barProgress!: ProgressBar;
  @BindView(Label) private lblBar!: Label;
  @BindView(RichText) private lblDesc!: RichText;
  @BindView(List) private list!: List;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Button) private btnGet!: Button;
  @BindView() private rewardRed!: Node;
  @BindView() private addRed!: Node;

  /** Whether the player is still to be told that filling all places has worked. */
  private isFilling = false;
  /** The place that has been given a horse last: a double tap is for one horse. */
  private filled: PatrolSlot | undefined;
  /** Whether several answers are on their way. */
  private isGathering = false;

  override onLoad() {
    super.onLoad();
    // The dots can change without an answer about the places, and the add button's visibility
    // depends on one of them.
    this.setRedCb(RedDotConfig.HORSE_ONHOOK_REWARD, "HorseOnhookView", this.updateButtons);
    this.setRedCb(RedDotConfig.HORSE_ONHOOK_REPLACE, "HorseOnhookView", this.updateButtons);
  }

  override onEnable() {
    hear(this, this.onPlaces, EventConfig.HORSE_ONHOOK_UPDATE);
    hear(this, this.onReward, EventConfig.HORSE_ONHOOK_REWARD_UPDATE);
    hear(this, this.onHookUpdate, EventConfig.HORSE_ONHOOK_GET_REWARD);
    hear(this, this.onPosted, EventConfig.HORSE_ONHOOK_UPDATE_LIST);
    // The places announce these two with their slot; choosing the horse is left to add and swap.
    hear(this, this.add, EventConfig.HORSE_ONHOOK_ADD);
    hear(this, this.swap, EventConfig.HORSE_ONHOOK_SWITCH);
    // The monthly card can open a place, so the state of the patrol is asked for again.
    hear(this, HorsePatrolPto.sendOnhook, EventConfig.MONTH_CARD_UPDATE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.iconCoin.loadSpriteFrame(...UrlConfig.getItemSmallIconById(misc().hookRewardItemId));
    // Draws at once from what is already known, if anything; the answer to sendOnhook then redraws
    // through the events heard above.
    this.onPlaces();
    this.onHookUpdate();
    HorsePatrolPto.sendOnhook();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnGet) HorsePatrolPto.rpc_server_horse_get_hook_reward();
    else if (button === this.btnAdd) this.fillAll();
  }

  private onPlaces() {
    // During gathering the list waits for redraw, but the text below is brought up to date with
    // each answer.
    if (this.isGathering) this.scheduleOnce(this.redraw, GATHERING);
    else this.updateList();
    const [feed, reward] = misc().hookIncomeExtra;
    const { id, amount } = priceOf(reward);
    const name = ItemPto.nameOf(id);
    // What is still missing for the extra reward: with 100 needed and 30 drawn so far, the text
    // says 70.
    const left = `<color=#3e8a64>${feed - HorsePatrolPto.curDrawedCnt}</color>`;
    this.lblDesc.text = `<color=#5e5550>再获得${left}饲料可额外领取${amount}${name}</color>`;
  }

  private onReward() {
    if (this.isGathering) this.scheduleOnce(this.redraw, GATHERING);
    else this.onHookUpdate();
  }

  private onPosted() {
    // Several requests bring several answers, but the flag falls with the first, so the player is
    // told once.
    if (this.isFilling) showTips("添加成功");
    this.isFilling = false;
  }

  private readonly redraw = () => {
    // Ends the gathering, so that later answers are drawn directly again.
    this.isGathering = false;
    this.updateList();
    this.onHookUpdate();
  };

  private updateList() {
    const slots = patrolSlots(HorsePatrolPto.hookInfo ?? []);
    // A place is known by its horse's hid, or by its position when it has none. The upward tag
    // compares the best idle horse with the one in the place.
    fillList(
      this.list,
      HorseOnhookItem,
      known(slots, ({ hid }, place) => hid || place),
      (place, slot) => place.updateData(slot, earnsMore(HorsePatrolPto.highQuaIdleHorse, slot.hid)),
    );
    const herd = horsesOf(slots.map(({ hid }) => hid));
    this.herd.show(knownBy(herd, "hid"), (place, { tmpId }) =>
      place.getComponentsInChildren(HorseFigure)[0].showHorse(tmpId),
    );
    const [best] = idleHorses();
    this.waiting.node.active = !herd.length && best !== undefined;
    if (best) this.waiting.showHorse(best.tmpId);
    this.updateButtons();
  }

  private updateButtons() {
    showDot(this.rewardRed, RedDotConfig.HORSE_ONHOOK_REWARD);
    showDot(this.addRed, RedDotConfig.HORSE_ONHOOK_REPLACE);
    // Reads the state of `addRed`, so the dot has to be refreshed first. The button stays when a
    // better horse could be swapped in, or when some kind of place still has room.
    this.btnAdd.node.active =
      this.addRed.active || (HorsePatrolPto.hookInfo ?? []).some((kind) => roomOf(kind) > 0);
  }

  /** Draws the bar, and again from time to time as long as it can grow. */
  private readonly onHookUpdate = () => {
    const { income, cap } = waitingIncome();
    // Feed beyond the cap is neither shown nor lets the bar pass its end: 130 of 120 reads 120/120
    // and fills it exactly.
    this.lblBar.text = `${Math.min(income, cap)}/${cap}`;
    this.barProgress.progress = Math.min(1, income / cap);
    // The timer is kept only while there is room under the cap and a horse on patrol to earn;
    // otherwise it would redraw an unchanged bar.
    const grows = income < cap && HorsePatrolPto.getOnHookList()[0].length > 0;
    // Rounded up to whole seconds: a period of 20 gives ceil(20 / 6) = 4. The method schedules
    // itself, and being an arrow field it is the same function for unschedule.
    if (grows) this.schedule(this.onHookUpdate, Math.ceil(misc().hookIncomeRate / DRAWS));
    else this.unschedule(this.onHookUpdate);
  };

  /** The best idle horse goes to the first kind of places that has room. */
  private add(place: PatrolSlot) {
    if (this.isBeingFilled(place)) return;
    const [best] = idleHorses();
    // Stays undefined until the patrol's state has arrived, and then nothing is sent.
    const types = HorsePatrolPto.hookInfo
      ?.filter((kind) => roomOf(kind) > 0)
      .map(({ onHookType }) => onHookType);
    // The lowest type with room wins, so 2 and 1 give 1. An empty list must not reach Math.min,
    // which would return Infinity; the normal type is used instead.
    if (!best) showTips(NONE_IDLE);
    else if (types) HorsePatrolPto.post(types.length ? Math.min(...types) : HookType.Normal, [best.hid]);
  }

  private swap(place: PatrolSlot) {
    if (this.isBeingFilled(place)) return;
    const { type, hid } = place;
    const [best] = idleHorses();
    // The comparison is made again at the time of the tap, because the best idle horse may have
    // changed since the tag was drawn.
    if (earnsMore(best, hid)) HorsePatrolPto.relieve(type, hid, best.hid);
  }

  private isBeingFilled(place: PatrolSlot): boolean {
    // Only a repeated tap on the same place is held back; another place is accepted at once and
    // becomes the one remembered.
    if (place === this.filled && HorsePatrolPto.holdsUp()) return true;
    this.filled = place;
    return false;
  }

  private fillAll() {
    if (HorsePatrolPto.holdsUp()) return;
    const idle = idleHorses();
    if (!idle.length) showTips(NONE_IDLE);
    const { placements, swaps } = planPatrol(HorsePatrolPto.hookInfo ?? [], idle);
    const requests = placements.length + swaps.length;
    // Both flags are set before the first request goes out, and `||=` keeps one that an earlier
    // round has left standing.
    this.isFilling ||= requests > 0;
    // One placement and two swaps make three requests, whose answers are drawn together. A single
    // request needs no gathering, and its answer is drawn directly.
    this.isGathering ||= requests > 1;
    // One request places several horses of a type together, whereas each swap needs its own.
    for (const { type, hids } of placements) HorsePatrolPto.post(type, hids);
    for (const { type, oldHid, newHid } of swaps) HorsePatrolPto.relieve(type, oldHid, newHid);
  }
}
