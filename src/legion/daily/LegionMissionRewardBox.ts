import { ScoreBoxItem } from "@/home/missions/cells/ScoreBoxItem";
import { LegionActivityPto } from "./LegionActivityPto";

/** A box on the legion's activity bar. */
export class LegionMissionRewardBox extends ScoreBoxItem {
  protected override claim(score: number) {
    LegionActivityPto.rpc_server_legion_active_draw_reward(score);
  }
}
