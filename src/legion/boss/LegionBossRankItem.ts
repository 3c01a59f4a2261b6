/*
 * Adds a member's grade and shortened damage to what a board row already shows of its holder, on a
 * card that marks the player's own row.
 */
import { Label } from "@/engine/components/Label";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BoardRow } from "@/pvp/cells/BoardRow";
import { dressCard } from "../parts/habits";
import type { BossRankRow } from "./protocol";

/** A member's damage to the boss. */
export class LegionBossRankItem extends BoardRow {
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblDamage!: Label;

  /** Shows a row; the player's own stands out. */
  updateData(row: BossRankRow, own = false) {
    dressCard(this.bgSp, own);
    // The server's row gives the place as `rank`, while the base row is handed it as `rankOrder`.
    this.showHolder({ ...row, rankOrder: row.rank });
    this.lblLv.text = `#${row.grade}`;
    this.lblDamage.text = `累计伤害：${getNumberSimplify(row.totalDamage)}`;
  }
}
