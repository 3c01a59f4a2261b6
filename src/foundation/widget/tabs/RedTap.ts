import type { Node } from "@/engine/Node";
import { followDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** Base of the tabs whose red dot follows a path of the red-dot tree. */
export abstract class RedTap extends ListItem {
  @BindView() protected red!: Node;

  /** Lets the red dot show this path from now on; an empty one changes nothing. */
  bindRed(path: string) {
    if (path) followDot(this, path, this.red);
  }
}
