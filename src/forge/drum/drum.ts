import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { ViewManager } from "@/foundation/view/ViewManager";

// The war drum on the home screen, as the forge plays it.

/** Seconds from one stroke to the next. */
export const STROKE = 0.55;

/** Strikes the drum; it takes `STROKE` seconds at speed 1. */
export function strike(speed = 1): void {
  play("ani01", EffectType.SPINE, speed);
  play("ani03", EffectType.SPINE, speed);
}

/** Lets the drum rest. */
export function rest(speed = 1): void {
  play("ani02", EffectType.SPINE, speed);
  play("ani04", EffectType.SPINE, speed);
}

/** The effect of the drum that shines in the colour of a quality. */
export const getQuaActionName = (quality: number) => `tx_ui_dz_0${quality}`;

/** Lets it shine so. */
export function shine(quality: number, speed = 1): void {
  play(getQuaActionName(quality), EffectType.ACTION, speed);
  sound(AudioConfig.DRAW_CARD);
}

/** Shows that the forge has reached a level. */
export function celebrate(): void {
  AudioManager.ins.playSound(AudioConfig.OBJ_LEVEL_UP);
  play("tx_ui_gu_shengji", EffectType.ACTION, 1);
}

/** Plays a sound of the forge unless something lies over it. */
export function sound(name: string): void {
  if (ViewManager.Instance.canShowVsView) AudioManager.ins.playSound(name);
}

function play(name: string, kind: EffectType, speed: number) {
  EventManager.Instance.emit(EventConfig.GAME_ACTION_PLAY, name, 1, kind, undefined, speed);
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GAME_ACTION_PLAY]: [
      effect: string,
      times?: number,
      kind?: EffectType,
      onEnd?: () => void,
      speed?: number,
    ];
  }
}
