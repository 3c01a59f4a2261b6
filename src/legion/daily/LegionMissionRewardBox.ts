import { ScoreBoxItem } from "@/home/missions/cells/ScoreBoxItem";
import { LegionPto } from "../LegionPto";

/** A box on the legion's activity bar. */
export class LegionMissionRewardBox extends ScoreBoxItem {
  protected override claim(score: number) {
    LegionPto.rpc_server_legion_active_draw_reward(score);
  }
}
