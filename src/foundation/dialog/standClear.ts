import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";

/**
 * Makes a dialog higher if its yes came to lie where the player has tapped last: whoever taps on there has not agreed to
 * anything. The yes hangs on the lower edge, and so comes to stand below his finger.
 */
export function standClear(dialog: Node, yes: Node, place = engine.touches.lastPlace): void {
  if (!place || !dialog.parent) return;
  const { x, y } = dialog.parent.toLocal(place);
  // Nobody who taps on meets the same spot again.
  const room = yes.height / 2;
  if (Math.abs(x - yes.x) > yes.width / 2 + room || Math.abs(y - yes.y) > yes.height / 2 + room) return;
  const higher = dialog.height + 2 * (yes.y + yes.height - y);
  // Only a long text that scrolls fills the screen: it does with less room, and the yes comes to stand above the finger.
  dialog.height = higher > dialog.parent.height ? higher - 4 * yes.height : higher;
}
