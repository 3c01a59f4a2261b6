import { Component } from "@/engine/Component";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { List } from "@/foundation/widget/list/List";
import { BracketItem } from "./BracketItem";
import { type Bracket, bracketOf, placesOf } from "./brackets";

/** Fills the list on its node with the rewards of a board. */
export class BracketList extends Component {
  /** The bracket of the player's place, which was brought into view. */
  private own: number | undefined;

  /** Shows the brackets, and brings that of the player's place into view when it is another. */
  show(brackets: Bracket[], place = 0) {
    const list = this.getComponent(List)!;
    const own = bracketOf(brackets, place);
    fillList(list, BracketItem, knownBy(brackets, "first"), (row, bracket, index) =>
      row.show(placesOf(bracket), bracket.rewards, index === own),
    );
    if (own !== this.own) list.scrollTo(Math.max(0, own));
    this.own = own;
  }
}
