import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { insertAndLight } from "@/foundation/service/light";
import { wholeTable } from "@/foundation/service/tables";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { SeenThings } from "@/startup/SeenThings";
import { GeneralDots } from "./GeneralDots";
import { GeneralPto } from "./GeneralPto";
import { GeneralTables } from "./GeneralTables";
import { framesFor, type HeadFrame } from "./headFrames";
import { calls, type GeneralRecord } from "./protocol";
import type { HeadFrameRow } from "./rows";

/** The frames that generals earn for their heads. */
export class GeneralFramePto {
  /** Generals with the best frame that they had when the player looked at their frames. */
  private static readonly seen = new SeenThings("general_frames_seen");

  static {
    keepDots(UnLockConfig.ZS, GeneralFramePto.updateRed);
    for (const event of [EventConfig.GENERAL_UPDATE, EventConfig.GENERAL_STAR_UP])
      EventManager.Instance.on(event, GeneralFramePto.updateRed, GeneralFramePto);
  }

  /** The frames of a general, earned or not, from the plainest on. */
  static getFrames({ gTmpId, star }: GeneralRecord): HeadFrame[] {
    const table = wholeTable<HeadFrameRow>(TableConfig.INFO_GENERAL_HEAD);
    return framesFor(table, GeneralTables.getGenTable(gTmpId)?.fightType ?? 0, star);
  }

  /** Lights the dot of each general of the team whose best frame the player has neither put on nor looked at. */
  static updateRed(): void {
    if (openLock(UnLockConfig.ZS)) return;
    GeneralPto.teamGenerals.forEach(({ gid }, i) => {
      const general = GeneralPto.getGeneralInfoById(gid);
      const isNew =
        !!general &&
        ![1, general.headSkinId].includes(bestFrame(general)) &&
        !GeneralFramePto.seen.has(looksOf(general));
      insertAndLight(GeneralDots.getGeneralStyleKey(i + 1), isNew);
    });
  }

  /** Notes that the player has looked at a general's frames. */
  static markSeen(general: GeneralRecord): void {
    GeneralFramePto.seen.add(looksOf(general));
    GeneralFramePto.updateRed();
  }

  @c2s(calls) static rpc_server_general_set_head: Send<typeof calls.rpc_server_general_set_head>;

  @s2c(calls) static rpc_client_general_set_head(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.GENERAL_HEAD_UPDATE);
  }
}

function bestFrame(general: GeneralRecord) {
  return GeneralFramePto.getFrames(general).findLast(({ isEarned }) => isEarned)?.id ?? 1;
}

const looksOf = (general: GeneralRecord) => `${general.gid}:${bestFrame(general)}`;
