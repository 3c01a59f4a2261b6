/*
 * Fills the parts that the arena's standards have in common: place, head, name, strength and
 * grade. The subclasses take a row in their own updateData, hand it to showPlayer, and then load a
 * picture of their own. Nothing is kept here, so a standard can be given another player by calling
 * showPlayer again.
 */
import { Label } from "@/engine/components/Label";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import type { MatchTopRow } from "../protocol";
import { MatchPto } from "./MatchPto";

/** Base of the standards that hang in the arena, each with one player on it. */
export abstract class MatchStandard extends BaseComponent {
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblPower!: Label;
  @BindView(Label) private lblLv!: Label;

  /** Shows who that is. */
  protected showPlayer({ rank, uid, name, avatar, force, grade }: MatchTopRow) {
    // Ranks below 4 reach the badge unchanged, while the others pass through MatchPto.getShowRank
    // first: 3 goes in as 3, 4 as whatever getShowRank(4) returns.
    this.place.show(rank < 4 ? rank : MatchPto.getShowRank(rank));
    this.headImg.updateData(avatar, uid);
    this.lblName.text = name;
    this.lblPower.text = getNumberSimplify(force);
    this.lblLv.text = `#${grade}`;
  }
}
