import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ViewManager } from "@/foundation/view/ViewManager";

// The war drum on the home screen, as the forge plays it.

/** Seconds from one stroke to the next. */
export const STROKE = 0.55;

/** Strikes the drum; it takes `STROKE` seconds. */
export function strike(): void {
  play("ani01", EffectType.SPINE);
  play("ani03", EffectType.SPINE);
}

/** Lets the drum rest. */
export function rest(): void {
  play("ani02", EffectType.SPINE);
  play("ani04", EffectType.SPINE);
}

/** Lets the drum shine in the colour of a quality. */
export function shine(quality: number): void {
  play(`tx_ui_dz_0${quality}`, EffectType.ACTION);
  sound(AudioConfig.DRAW_CARD);
}

/** Shows that the forge has reached a level. */
export function celebrate(): void {
  play("tx_ui_gu_shengji", EffectType.ACTION);
}

/** Plays a sound of the forge unless something lies over it. */
export function sound(name: string): void {
  if (ViewManager.Instance.canShowVsView) AudioManager.ins.playSound(name);
}

export function wait(seconds: number): Promise<void> {
  return new Promise((done) => GlobalSchedule.Instance.scheduleOnce(() => done(), seconds));
}

function play(name: string, kind: EffectType) {
  EventManager.Instance.emit(EventConfig.GAME_ACTION_PLAY, name, 1, kind);
}
