/*
 * Holds the state of the discount offer: its packs and the window of time in which it stands. The
 * server's info call fills both and then announces DISCOUNT_UPDATE, while DISCOUNT_MAIN_UPDATE,
 * given to the window, drives the red dot. Views read the state through the getters and ask for a
 * free pack through the draw call.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Packs } from "../common/Packs";
import type { Pack } from "../common/protocol";
import { calls } from "./protocol";

/** The discount for new players. */
export class XsGiftPto {
  /** What it offers. */
  static readonly packs = new Packs(TableConfig.INFO_DISCOUNT);

  private static readonly window = new ActivityWindow(EventConfig.DISCOUNT_MAIN_UPDATE);

  static {
    // Registered under the offer's lock as well, because the dot depends on that lock besides the
    // packs and the window.
    keepDots(UnLockConfig.XSLY, () => XsGiftPto.updateRed());
    EventManager.Instance.on(EventConfig.DISCOUNT_MAIN_UPDATE, () => XsGiftPto.updateRed(), XsGiftPto);
  }

  /** Whether it stands. */
  static get isOpen(): boolean {
    return XsGiftPto.window.isOpen;
  }

  /** Server time in seconds at which it ends; 0 before the server has told. */
  static get endTime(): number {
    return XsGiftPto.window.endTime;
  }

  /** Lights the dot while the free gift waits. */
  static updateRed(): void {
    // All three must hold: a free pack, an open window and no lock. A truthy `openLock` means
    // still locked.
    light(RedDotConfig.DISCOUNT, XsGiftPto.packs.hasFree && XsGiftPto.isOpen && !openLock(UnLockConfig.XSLY));
  }

  @c2s(calls)
  static rpc_server_discount_draw: Send<typeof calls.rpc_server_discount_draw>;

  @s2c(calls) static rpc_client_discount_info(startTime: number, endTime: number, packs: Pack[]): void {
    // Packs go in before the window, so that a dot update set off by the window's event reads the
    // new packs and not the previous ones.
    XsGiftPto.packs.set(packs);
    XsGiftPto.window.set(startTime, endTime);
    EventManager.Instance.emit(EventConfig.DISCOUNT_UPDATE);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.DISCOUNT_MAIN_UPDATE]: WindowNews;
  }
}
