import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { hear } from "@/foundation/view/habits";
import { MineLogKind } from "./MineConst";
import type { MineLogEntry } from "./protocol";

const { COLLECTED, ROBBED, ROBBED_TOO } = MineLogKind;

/** Points that the player's miners have brought in, until the log has told the missions from where. */
export class Hauls {
  private untold = 0;

  /** The rewards of a point have come; they do not say whose point it was. */
  add(): void {
    this.untold++;
    hear(this, this.forget, EventConfig.GAME_NETWORK_DISCONN);
  }

  /** Counts the latest hauls of the log for the missions, as many as have come since the log before. */
  tell(log: MineLogEntry[]): void {
    const latest = log
      .filter(({ strTmp }) => [COLLECTED, ROBBED, ROBBED_TOO].includes(strTmp))
      .sort((a, b) => b.time - a.time)
      .slice(0, this.untold);
    this.forget();
    for (const { strTmp } of latest)
      EventManager.Instance.emit(EventConfig.MINE_HAUL_MISSION, strTmp !== COLLECTED);
  }

  /** Also when the connection is lost: the next login brings the missions as the server has counted them. */
  private forget() {
    this.untold = 0;
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.MINE_HAUL_MISSION]: [isRobbed: boolean];
  }
}
