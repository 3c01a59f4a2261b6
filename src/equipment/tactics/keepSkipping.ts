import type { Toggle } from "@/engine/components/Toggle";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { playClick } from "@/foundation/view/habits";
import { BasicPto } from "@/home/player/BasicPto";
import { setType } from "@/home/player/setType";

/** Stores whether the player skips the light of a research, and tells the other tick. */
export function keepSkipping({ checked }: Toggle): void {
  playClick();
  BasicPto.setUp(setType.ZHANFA_ACT, String(checked));
  EventManager.Instance.emit(EventConfig.ZHANFA_TICK_UPDATE);
}
