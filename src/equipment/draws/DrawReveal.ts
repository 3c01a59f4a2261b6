import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { stopTweens, tween } from "@/engine/tween";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { AudioManager } from "@/foundation/service/AudioManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { WarDrawItem } from "./WarDrawItem";

/** The qualities of a draw, in the order of their effects. */
const QUALITIES = [2, 3, 4, 5, 8];
/** Seconds of the light, of the cells' way in, and from its start until the player may touch. */
const LIGHT = 1;
const SLIDE = 0.1;
const GUARD = 0.3;

/** What announces a result. */
export interface Fanfare {
  /** Name of the effects without their last digit, which the best quality chooses. */
  effect: string;
  sound: string;
  qualityOf(itemId: number): number;
}

/** The effect for a draw of these qualities. */
export const effectFor = (effect: string, qualities: number[]) =>
  effect + (Math.max(0, QUALITIES.indexOf(Math.max(...qualities))) + 1);

/** Shows what a research or an appraisal has brought: a light in the best colour, then cells that slide in. */
export class DrawReveal extends BaseComponent {
  @BindView() private effNode!: Node;
  @BindView() private shown!: Node;
  @BindView(CellRack) private itemNode!: CellRack;
  @BindView() private touchNode!: Node;
  @BindView() private blocker!: Node;

  /** Called when the player touches beside the buttons. */
  onLeave = () => {};

  private items: readonly ItemAmount[] = [];
  private light: EffectBase | undefined;

  override onLoad() {
    this.touchNode.touch.on("end", ({ isTap }) => isTap && this.onLeave(), this);
  }

  /** Shows these in place of whatever is shown or still on its way; without a fanfare at once. */
  play(items: readonly ItemAmount[], fanfare?: Fanfare) {
    this.items = items;
    this.unschedule(this.slideIn);
    this.unschedule(this.release);
    this.light?.destroy();
    this.light = undefined;
    this.setGuarded(true);
    if (!fanfare) {
      this.slideIn();
      return;
    }
    this.shown.active = false;
    AudioManager.ins.playSound(fanfare.sound);
    const effect = effectFor(
      fanfare.effect,
      items.map(({ id }) => fanfare.qualityOf(id)),
    );
    this.light = playEffect(effect, this.effNode);
    // By the clock, so that an effect that does not load keeps nothing from the player.
    this.scheduleOnce(this.slideIn, LIGHT);
  }

  private readonly slideIn = () => {
    const { items, itemNode } = this;
    AudioManager.ins.playSound(AudioConfig.BTN_EQUIP);
    this.shown.active = true;
    // Without a light there was nothing to tap through.
    if (this.light) engine.touches.ground.reveal();
    itemNode.show(items, (cell, { id, amount }, i) => {
      Object.assign(cell, items.length === 1 ? { x: 0, y: 0 } : { x: 140 * i - 280, y: -17 });
      cell.getComponent(WarDrawItem)?.updateData(id, amount);
    });
    stopTweens(itemNode.node);
    itemNode.node.x = 750;
    tween(itemNode.node).to(SLIDE, { x: 0 }).start();
    this.scheduleOnce(this.release, GUARD);
  };

  private readonly release = () => this.setGuarded(false);

  /** While it is guarded a second tap neither buys another draw nor closes this one. */
  private setGuarded(isGuarded: boolean) {
    this.blocker.active = isGuarded;
    this.touchNode.active = !isGuarded;
  }
}
