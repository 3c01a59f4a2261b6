import type { RankRow } from "@/pvp/cells/rankValue";
import { LegionRankItem } from "../../camp/LegionRankItem";

/** A legion on the brawl's board. */
export class LegionBrawlRankLegionItem extends LegionRankItem {
  /** Shows a legion with server and score. */
  override updateData(row: RankRow) {
    super.updateData(row);
    this.lblTitle.text = row.host ? `【${row.host.name}】` : "";
    this.lblProgress.text = String(row.score);
  }
}
