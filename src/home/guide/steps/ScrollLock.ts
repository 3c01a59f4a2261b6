import { ScrollView } from "@/engine/components/ScrollView";
import type { Node } from "@/engine/Node";

/** Holds still all lists around a button, so that it stays under the finger. */
export class ScrollLock {
  private held: ScrollView[] = [];

  /** Holds the lists from the button up to the node with one of these names. */
  lock(button: Node, views: string[]) {
    for (let node: Node | undefined = button; node && !views.includes(node.name); node = node.parent) {
      const list = node.getComponent(ScrollView);
      if (!list?.enabled) continue;
      list.enabled = false;
      this.held.push(list);
    }
  }

  /** Lets them move again. */
  release() {
    for (const list of this.held.splice(0)) if (list.isValid) list.enabled = true;
  }
}
