import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";

/** The fund that is bought once and pays back on each of the days that follow. */
export class GiftFeedbackPto {
  /** Days since it was bought, from 1; 0 before that. */
  static day = 0;
  /** Days whose reward has been taken. */
  static drawn: number[] = [];

  static {
    keepDots(UnLockConfig.CZHKLB, () => GiftFeedbackPto.redDot());
  }

  /** The product that buys it. */
  static get payId(): string {
    return tableRow<{ payId: string }>(TableConfig.INFO_GIFT_FEEDBACK_MISC, 1)?.payId ?? "";
  }

  /** Its days with their rewards. */
  static get days(): { day: number; reward: Rewards }[] {
    const rows = wholeTable<{ reward: Rewards }>(TableConfig.INFO_GIFT_FEEDBACK);
    return Object.entries(rows).map(([day, { reward }]) => ({ day: Number(day), reward }));
  }

  /** Lights the dot while the reward of a day waits. */
  static redDot(): void {
    if (!ClientConfig.isSupportPayment || openLock(UnLockConfig.CZHKLB)) return;
    const { days, day: today, drawn } = GiftFeedbackPto;
    light(
      RedDotConfig.ACTIVITY_FLJJ_GET,
      days.some(({ day }) => day <= today && !drawn.includes(day)),
    );
  }

  @c2s(calls)
  static rpc_server_gift_feedback_draw: Send<typeof calls.rpc_server_gift_feedback_draw>;

  @s2c(calls) static rpc_client_gift_feedback_info(day: number, drawn: number[]): void {
    GiftFeedbackPto.day = day;
    GiftFeedbackPto.drawn = drawn;
    GiftFeedbackPto.redDot();
    EventManager.Instance.emit(EventConfig.GIFT_FEEDBACK_UPDATE);
  }
}
