import { ScrollView } from "@/engine/components/ScrollView";
import type { Node } from "@/engine/Node";

/** Moves the lists around a button that lies beyond their edge, until it is in their middle or they end. */
export function reveal(button: Node): void {
  for (let node = button.parent; node; node = node.parent) {
    const list = node.getComponent(ScrollView);
    if (!list) continue;
    const window = list.content.parent!;
    const { x, y, width, height } = button.worldBox;
    const middle = window.toLocal({ x: x + width / 2, y: y + height / 2 });
    const { box } = window;
    const [away, room] = list.horizontal
      ? [middle.x - box.x - box.width / 2, box.width - width]
      : [box.y + box.height / 2 - middle.y, box.height - height];
    if (Math.abs(away) > room / 2) list.scrollTo(list.offset + away);
  }
}
