/*
 * Keeps the layer and potential that the server last told, and turns changes in them into effects,
 * events and red dots. Each message is compared with the one before it, then stored, then
 * announced, and the views read the stored value when they hear of it. The dots also follow the
 * item counts, through a listener set up when the class loads.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type WarTalentInfo } from "./protocol";
import { TalentPto } from "./TalentPto";

/** The layer, and the potential that decides the odds of a draw. */
export class TalentPotentialPto {
  private static _warTalentInfo: WarTalentInfo | undefined;

  static {
    // The wrapper passes no item id, so both dots are worked out anew.
    keepDots(UnLockConfig.TALENT, () => TalentPotentialPto.setBoxCnt());
    EventManager.Instance.on(
      EventConfig.ITEM_COUNTS_UPDATE,
      TalentPotentialPto.setBoxCnt,
      TalentPotentialPto,
    );
  }

  /** Layer and potential; nothing before the server has told. */
  static get warTalentInfo(): WarTalentInfo | undefined {
    return TalentPotentialPto._warTalentInfo;
  }

  /** Lights the dots while there are stones for the potential and for a draw; with an item only the dot that it feeds. */
  static setBoxCnt(itemId?: number): void {
    // While the feature is locked the dots are left as they are.
    if (openLock(UnLockConfig.TALENT)) return;
    const { maxScore, upScoreCost, actTalentCost } = TalentPto.talentMisc;
    const lightFor = (path: string, stone: number, isUseful = true) => {
      if (itemId !== undefined && itemId !== stone) return;
      light(path, isUseful && ItemPto.getItemCounts(stone) > 0);
    };
    // Stones for the potential count only below its highest score. Before the server has told the
    // score it is taken as the highest, so this dot stays dark however many stones there are.
    lightFor(
      RedDotConfig.TALENT_LEVEL,
      upScoreCost.itemId,
      (TalentPotentialPto._warTalentInfo?.score ?? maxScore) < maxScore,
    );
    lightFor(RedDotConfig.TALENT_GET, actTalentCost);
  }

  @c2s(calls)
  static rpc_server_talent_upscore: Send<typeof calls.rpc_server_talent_upscore>;

  /** The new potential comes by itself. */
  @s2c(calls) static rpc_client_talent_upscore(_result: number): void {}

  @s2c(calls) static rpc_client_talent_info(info: WarTalentInfo): void {
    const events = EventManager.Instance;
    // The first message is compared with itself, so what the player already had is not celebrated
    // as a rise.
    const before = TalentPotentialPto._warTalentInfo ?? info;
    // However many layers are gained at once, each of the two effects is sent a single time.
    if (info.grade > before.grade)
      for (const effect of ["tx_ui_tf_shengji_1", "tx_ui_tf_shengji_2"])
        events.emit(EventConfig.TALENT_ACT_UPDATE, effect, 1, EffectType.ACTION);
    if (info.score > before.score) events.emit(EventConfig.TALENT_UP_ACT);
    // The value must be stored before the next two steps: setBoxCnt reads the score, and those who
    // hear the event read the layer and potential.
    TalentPotentialPto._warTalentInfo = info;
    TalentPotentialPto.setBoxCnt();
    events.emit(EventConfig.TALENT_LEVEL_UPDATE);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TALENT_ACT_UPDATE]: [effect: string, times: number, kind: EffectType];
  }
}
