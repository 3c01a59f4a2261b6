/*
 * Deals the drawn cards onto a table for one or for ten, then offers to close or to draw again.
 * Events drive the sequence: cards are dealt when the view is filled, turned over on the flip
 * event, and the controls appear on completion. Drawing again only sets a flag and closes the
 * view; the request is sent while the view is being destroyed.
 */
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { EffectPlace } from "../cells/EffectPlace";
import { dropOrder, lightDelays, skipsAnimation } from "./drawn";
import { RecruitBtn } from "./RecruitBtn";
import { RecruitPto } from "./RecruitPto";
import { RecuritGeneralItem } from "./RecuritGeneralItem";

/** What has been drawn; with `exitFlag` the terrace has been left, and no new draw is offered. */
export interface RecruitResultParams {
  items: ItemAmount[];
  exitFlag?: boolean;
}

/** Seconds between the drops of two cards. */
const DROP_GAP = 0.08;

/** The cards of a draw. */
export class RecruitResultView extends BaseView {
  /** Each holds its cards in "cards", and in "lights" a place behind each of them. */
  @BindView() private nodeOne!: Node;
  /** Where a single card stands. */
  @BindView() private terrace!: Node;
  @BindView() private nodeTen!: Node;
  @BindView(RecruitBtn) private btnRecruit1!: RecruitBtn;
  @BindView(Button) private lblTips!: Button;
  @BindView() private mask!: Node;

  private params: RecruitResultParams = { items: [] };
  private recruitId = 0;
  private cards: RecuritGeneralItem[] = [];
  private isComplete = false;
  private drawsAgain = false;

  override onLoad() {
    super.onLoad();
    this.btnRecruit1.bindCallBack(this.drawAgain, this);
    // A tap beside the cards closes the view only after completion, so the animation cannot be cut
    // short this way.
    this.mask.touch.on("end", ({ isTap }) => isTap && this.isComplete && this.closeView());
  }

  override onEnable() {
    hear(this, this.showCost, EventConfig.UPDATE_RECRUIT_INFO, EventConfig.ITEM_UPDATE);
    hear(this, this.dealCards, EventConfig.RECRUIT_ANIMATION_EVENT);
    hear(this, this.flipAll, EventConfig.RECRUIT_ANIMATION_PLAYFLIPEFT);
    hear(this, this.complete, EventConfig.RECRUIT_ANIMATION_COMPLETE);
  }

  /**
   * The pool is copied here, so a later change of RecruitPto.recruitId does not alter the price
   * shown or the pool drawn from next. Clearing isComplete lets complete() run again for the new
   * cards.
   */
  override initView(entry: ViewInfo, params: RecruitResultParams) {
    super.initView(entry, params);
    this.params = params;
    this.recruitId = RecruitPto.recruitId;
    this.isComplete = this.drawsAgain = false;
    this.btnRecruit1.node.active = this.lblTips.node.active = false;
    this.dealCards();
    AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);
  }

  override onClickHandler() {
    playClick();
    this.closeView();
  }

  /** The next draw leaves only now, so that its result finds the terrace free. */
  override onDestroy() {
    super.onDestroy();
    // An ordinary close leaves the flag unset and sends nothing.
    if (!this.drawsAgain) return;
    AudioManager.ins.playSound(AudioConfig.DRAW_CLICK);
    RecruitPto.rpc_server_recruit(this.recruitId, this.count);
  }

  /** Draws that the button asks for: the server knows 1 and 10 alone. */
  private get count() {
    // The size of the shown result decides: one item or none gives 1, two or more give 10. The
    // same number picks the table in dealCards.
    return this.params.items.length > 1 ? 10 : 1;
  }

  /**
   * Relies on the order of the table's children: the group of lights comes first, the group of
   * cards second. Lights, cards and items are matched by index, so each place in use must carry a
   * RecuritGeneralItem; one without it would drop out of the list and shift those after it.
   */
  private dealCards() {
    const { items } = this.params;
    const animated = !skipsAnimation();
    this.nodeOne.active = this.terrace.active = this.count === 1;
    this.nodeTen.active = this.count > 1;
    const table = this.count === 1 ? this.nodeOne : this.nodeTen;
    const [lights, places] = table.children.map(({ children }) => children);
    // Places beyond the items are hidden with their lights: three items leave places 0 to 2
    // active.
    for (const [i, place] of places.entries()) place.active = lights[i].active = i < items.length;
    this.cards = places
      .slice(0, items.length)
      .flatMap((place) => place.getComponent(RecuritGeneralItem) ?? []);
    // This count is shared by all cards, so it starts from zero before any of the new ones plays.
    RecuritGeneralItem.playedCnt = 0;
    // dropOrder says which card falls at which turn, and the turn sets the delay: the fourth card
    // to fall has turn 3 and waits 0.24 seconds.
    dropOrder(this.cards.length).forEach((index, turn) => {
      const card = this.cards[index];
      card.shine = lights[index].getComponent(EffectPlace);
      card.updateData(items[index], index, animated);
      if (animated) card.playEft(DROP_GAP * turn, this.cards.length);
    });
    // Without cards there is no animation to wait for, so the controls are shown at once.
    if (!items.length) this.complete();
  }

  private flipAll() {
    const delays = lightDelays(this.params.items);
    for (const [i, card] of this.cards.entries()) card.playFlipEft(delays[i]);
  }

  /**
   * May be called by the event as well as by an empty deal; the guard lets only the first call
   * through until initView resets it.
   */
  private complete() {
    if (this.isComplete) return;
    this.isComplete = true;
    this.btnRecruit1.node.active = !this.params.exitFlag;
    this.showCost();
    this.lblTips.node.active = true;
    if (!skipsAnimation()) engine.touches.ground.reveal();
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.lblTips.node);
  }

  private showCost() {
    const { btnRecruit1: button, count, recruitId } = this;
    const cost = RecruitPto.getCost(recruitId);
    if (!cost) return;
    button.updateData(count);
    button.showCost(cost, count);
    // Only a single draw can be free, the same rule that canDraw follows.
    button.setFreeState(count === 1 && RecruitPto.checkSingleFree(recruitId));
  }

  private drawAgain() {
    // When the price cannot be paid the view stays open, and canDraw offers more of it because its
    // tip is left on.
    if (!RecruitPto.canDraw(this.recruitId, this.count)) return;
    // Must be set before closing, since onDestroy reads it to decide whether to send the draw.
    this.drawsAgain = true;
    this.closeView();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    RECRUIT_RESULT_VIEW: RecruitResultView;
  }
}
