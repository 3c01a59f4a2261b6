/*
 * Fills one row of the invasion board with its holder, grade, shortened damage and a background
 * that tells whose row it is.
 */
import { Label } from "@/engine/components/Label";
import { KIT } from "@/foundation/kit/basics";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import { BoardRow } from "@/pvp/cells/BoardRow";
import type { InvadeRankRow } from "@/pvp/protocol";

/** A place on the board of the invasion. */
export class RankAlienInvadeItem extends BoardRow {
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblDamage!: Label;

  /** Shows a row of the board. */
  updateData(row: InvadeRankRow, highlighted = false) {
    const plain = isSelf(row.uid) ? "card_own" : "card";
    // The highlight wins over ownership: the player's own row gets "card_chosen" when highlighted
    // is true, and "card_own" otherwise.
    this.bgSp.loadSpriteFrame(highlighted ? "card_chosen" : plain, KIT);
    this.showHolder(row);
    this.lblLevel.text = `#${row.grade}`;
    this.lblDamage.text = getNumberSimplify(row.totalDamage);
  }
}
