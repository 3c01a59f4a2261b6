import type { Toggle } from "@/engine/components/Toggle";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { BasicPto } from "@/home/player/BasicPto";
import { setType } from "@/home/player/setType";

/** Stores whether the player skips the light of a research, and tells the other tick. */
export function keepSkipping({ checked }: Toggle): void {
  AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
  BasicPto.setUp(setType.ZHANFA_ACT, String(checked));
  EventManager.Instance.emit(EventConfig.ZHANFA_TICK_UPDATE);
}
