import { BaseComponent } from "@/foundation/view/BaseComponent";
import type { List } from "./List";

/** Base of the rows of a list. A row is used again for another place in the list: its owner then fills it anew. */
export abstract class ListItem extends BaseComponent {
  /** The row's number in its list, from 0. */
  listId = -1;
  /** The list that it is a row of. */
  list!: List;

  /** Whether no other row follows. */
  get isLast() {
    return this.listId === this.list.numItems - 1;
  }

  /** Hears from the list that the row was chosen, or is no longer. */
  itemChoose?(chosen: boolean): void;
}
