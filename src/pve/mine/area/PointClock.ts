import { ServerTime } from "@/foundation/service/ServerTime";
import { MineType } from "@/pve/mine/MineConst";
import { MinePto } from "../MinePto";
import type { PointSpot } from "./PointSpot";

/** Counts a point down, and asks for a visited area once its point has ended: nobody else would tell. */
export class PointClock {
  private hasAsked = false;

  constructor(private readonly spot: PointSpot) {}

  /** Seconds left; below 0 once they have passed. */
  get left(): number {
    return this.spot.info.endTime - ServerTime.now();
  }

  /** Looks at the time; answers true the one time that it finds the point ended in a visited area. */
  tick(): boolean {
    if (this.left > 0 || this.hasAsked || this.spot.type !== MineType.VISITED) return false;
    this.hasAsked = true;
    MinePto.rpc_server_goto_mine_info(this.spot.ownId, 1);
    return true;
  }
}
