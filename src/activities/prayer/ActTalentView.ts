/*
 * Plays a prayer draw from request to reward. The won items arrive first and are held by
 * `keepItems`; the won cells follow and start `showResult`, which either shows the items at once
 * or runs the light through `step` and ends in `endShow`. `winnings` ties these together: while it
 * holds items, `canDraw` refuses another draw, and closing the page still shows them. The score
 * bar is apart from this and follows the info and score events.
 */
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, openView, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { ItemPto } from "@/home/items/ItemPto";
import { showGain } from "@/home/items/rewardPopup";
import { Winnings } from "@/home/items/Winnings";
import { PRAYER_DRAW } from "../common/acts";
import { type Draw, DrawPage } from "../common/DrawPage";
import { lightRun } from "../common/lightChase";
import type { PreviewParams } from "../common/WeeklyActRewardPreviewView";
import { MULTI_DRAWS, PickMode } from "../PickMode";
import { ActTalenRewardBox } from "./ActTalenRewardBox";
import { ActTalentPto } from "./ActTalentPto";
import { ActTalentReward } from "./ActTalentReward";
import { ActTalentSpReward } from "./ActTalentSpReward";

/** Seconds between two hops of the light, and for which the won cells shine. */
const HOP = 0.15;
const SHINE = 1.2;
/** Quality → the number of its effect. */
const EFFECTS: Partial<Record<number, number>> = { 2: 1, 3: 2, 4: 3, 5: 4, 8: 5 };

/** The effect for the best of these items. */
export function qualityEffect(items: ItemAmount[]): string {
  // An item without a table row counts as quality 0, and a quality without an entry uses effect 1.
  // Items of quality 3 and 5 give best 5, which maps to 4, so the name is `tx_ui_pinzhi_04`. An
  // empty list also ends at effect 1.
  const best = Math.max(...items.map(({ id }) => ItemPto.getTable(id)?.quality ?? 0));
  return `tx_ui_pinzhi_0${EFFECTS[best] ?? 1}`;
}

/** The prayer draw's page: the lots are shaken while a light hops over the rewards. */
export class ActTalentView extends DrawPage {
  @BindView() private nodeReward!: Node;
  @BindView() private nodeEft!: Node;
  @BindView(ClipAnimation) private shakeEft!: ClipAnimation;
  @BindView(ScoreTrack) private track!: ScoreTrack;
  @BindView(ItemBase) private iconScore!: ItemBase;
  @BindView(Label) private lblScore!: Label;
  @BindView(Label) private lblTips!: Label;

  protected readonly draw: Draw = {
    price: { id: ActTalentPto.actCfg?.actItemId ?? 0, amount: 1 },
    multiTimes: MULTI_DRAWS,
    skipKey: LocalStorageConfig.ACT_TALENT_ANIMATION,
    dots: [RedDotConfig.ACT_TALENT_DO_1, RedDotConfig.ACT_TALENT_DO_10],
  };

  private readonly winnings = new Winnings();
  /** The items of the last draw, its cells, and those that the light has still to visit. */
  private items: ItemAmount[] = [];
  /**
   * Places in `drawWeight`, which are also indexes into `cells`.
   */
  private won: number[] = [];
  private run: number[] = [];
  private effect: EffectBase | undefined;

  /**
   * The children's order in the scene is what links a tablet to its lot: child 4 shows
   * `drawWeight[4]` and lights up when the server names cell 4. Reordering the nodes would light
   * the wrong reward.
   */
  private get cells() {
    return this.nodeReward.children.map((cell) => cell.getComponent(ActTalentReward)!);
  }

  override onEnable() {
    const events = EventManager.Instance;
    hear(this, this.updateBox, EventConfig.ACT_TALENT_UPDATE_INFO, EventConfig.ACT_TALENT_UPDATE_AMOUNT);
    // The items have to arrive before the result, because `showResult` does nothing while no items
    // are held.
    events.on(EventConfig.ACT_TALENT_ITEM_RESULT, this.keepItems, this);
    events.on(EventConfig.ACT_TALENT_DRAW_RESULT, this.showResult, this);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const lots = ActTalentPto.actCfg?.drawWeight ?? [];
    // Filled first, since the tip below takes the ticket's name from this icon.
    this.iconScore.updateData(this.draw.price.id, 0);
    this.lblTips.text = `活动结束时，清空${this.iconScore.item?.name ?? ""}`;
    this.lblTime.follow(PRAYER_DRAW.endTime);
    this.cells.forEach((cell, i) => {
      // Tablets beyond the lots are hidden: with 10 lots, the children from index 10 on are
      // switched off, and `showResult` later leaves them out of the light's run.
      cell.node.active = i < lots.length;
      if (!cell.node.active) return;
      if (cell instanceof ActTalentSpReward) cell.updateLimitData(lots[i]);
      else cell.updateData(lots[i]);
    });
    this.light([]);
    // Stops the shaking and rewinds it, so the page opens with the lots at rest.
    this.shakeEft.stop();
    this.shakeEft.time = 0;
    this.updateBox();
  }

  /**
   * Closing in the middle of a show stops both timers, so neither `step` nor `endShow` runs on a
   * closed page, and hands out what is still held. `isHeld` is asked before `show`, while the
   * items are still waiting.
   */
  override onDisable() {
    this.unschedule(this.step);
    this.unschedule(this.endShow);
    this.effect?.destroy();
    if (this.winnings.isHeld) AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);
    this.winnings.show();
    super.onDisable();
  }

  protected canDraw() {
    return !this.winnings.isHeld;
  }

  protected send(mode: PickMode) {
    ActTalentPto.rpc_server_draw_act_draw(mode === PickMode.MULTI ? MULTI_DRAWS : 1, ActTalentPto.ver);
  }

  protected showChances() {
    const preview: PreviewParams = {
      weightList: ActTalentPto.actCfg?.drawWeight ?? [],
      title: "font_weekly_06",
      titleAtlas: UrlConfig.ACT_TALENT_ATLAS,
      str: "祈福",
    };
    openView(ViewConfig.WEEKLY_ACT_REWARD_PREVIEW, preview);
  }

  private updateBox() {
    const { data, taas } = ActTalentPto;
    // The boxes come lowest first, so the last one gives the full score. With boxes at 10, 50 and
    // 100 and a score of 30, the label reads 30/100 and only the box at 100 is drawn as the last.
    // Without a score or boxes the bar is left as it is.
    const highest = taas.at(-1)?.id;
    if (!data || !highest) return;
    const boxes = taas.map((box) => ({ box, score: box.id }));
    this.lblScore.text = `${data.amount}/${highest}`;
    this.track.show(data.amount, boxes, (cell, { box }) =>
      cell.getComponent(ActTalenRewardBox)?.updateData(box, box.id === highest),
    );
  }

  /**
   * Kept twice on purpose: `winnings` holds them for the popup, and `items` lets `step` choose the
   * effect by quality.
   */
  private keepItems(items: ItemAmount[]) {
    this.items = items;
    this.winnings.hold(items);
  }

  private showResult(won: number[]) {
    if (!this.winnings.isHeld) return;
    if (this.isSkipping) {
      this.winnings.show(showGain);
      return;
    }
    this.won = won;
    // Hands over the indexes of the visible tablets only, so the light cannot stop on a hidden
    // one.
    this.run = lightRun(this.cells.flatMap((cell, i) => (cell.node.active ? [i] : [])));
    this.shakeEft.play();
    this.schedule(this.step, HOP);
    // Makes the first hop at once instead of leaving it to the timer.
    this.step();
  }

  /**
   * An arrow field, so that `schedule` and `unschedule` get the same function and `this` stays
   * bound. With three places in `run`, calls one to three light one tablet each, and the fourth
   * finds it empty, stops the timer and lights the won cells.
   */
  private readonly step = () => {
    AudioManager.ins.playSound(AudioConfig.XF_CHOOSE);
    if (this.run.length) {
      // `splice` both takes the next place off the front and returns it as the one-element array
      // that `light` expects.
      this.light(this.run.splice(0, 1));
      return;
    }
    this.unschedule(this.step);
    AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);
    this.light(this.won);
    this.effect = playEffect(qualityEffect(this.items), this.nodeEft);
    this.scheduleOnce(this.endShow, SHINE);
  };

  private readonly endShow = () => {
    this.winnings.show();
    // Must come before the lights go out, because `doTween` skips a tablet that is not lit.
    for (const cell of this.cells) cell.doTween();
    this.light([]);
  };

  /**
   * Sets every tablet anew, so lighting one place puts out the previous one and an empty list puts
   * out all. A place won twice in one draw is simply lit.
   */
  private light(places: number[]) {
    for (const [i, cell] of this.cells.entries()) cell.updateLight(places.includes(i));
  }
}
