/*
 * Draws one row of a reward board from a bracket: its range of places, its items and a mark for
 * the player's own. The list item keeps no data, so each update sets every part again and a reused
 * row shows nothing of its former bracket.
 */
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RankBadge } from "@/foundation/widget/RankBadge";
import type { Bracket } from "./brackets";
import { ItemRack } from "./ItemRack";

/** What some places of a board bring. */
export class BracketItem extends ListItem {
  @BindView(SpriteExtends) private card!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView() private own!: Node;

  /** Shows a bracket, marked when the player is in it. */
  updateData({ first, last, rewards }: Bracket, isOwn: boolean) {
    // An endless last place is written with a plus: 101 to Infinity gives "101+", 4 to 10 gives
    // "4-10".
    const span = Number.isFinite(last) ? `${first}-${last}` : `${first}+`;
    this.card.loadSpriteFrame(isOwn ? "card_own" : "card", KIT);
    // A bracket of one place hands over the bare number, so 1 to 1 shows 1 and not "1-1".
    this.place.show(first === last ? first : span);
    this.rewards.showItems(rewards);
    this.own.active = isOwn;
  }
}
