import { EditBox } from "@/engine/components/EditBox";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";

/**
 * Calls `leave` at a tap on the ground beside a window. Who writes taps there to put the keyboard away, and not to lose his
 * words.
 */
export function onTapBeside(ground: Node, leave: (touch: Touch) => void, owner: object): void {
  let written: EditBox | undefined;
  // With a mouse the page ends the writing before the button is let go.
  ground.touch.on("start", () => (written = EditBox.written), owner);
  ground.touch.on(
    "end",
    (touch) => {
      if (!touch.isTap) return;
      if (!written) leave.call(owner, touch);
      else {
        written.blur();
        // Nor does the second half of a double tap mean the window.
        engine.touches.ground.renew(ground);
      }
    },
    owner,
  );
}
