import type { RankRow } from "@/pvp/cells/rankValue";
import { RankedPlayerItem } from "../../parts/RankedPlayerItem";

/** A player on the brawl's board. */
export class LegionBrawlRankItem extends RankedPlayerItem {
  /** Shows a player with server and score. */
  updateData(row: RankRow) {
    this.show(row, String(row.score));
  }
}
