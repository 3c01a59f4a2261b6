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
  // The writing is over before the finger's end is heard.
  ground.touch.on("start", () => (written = EditBox.written), owner);
  ground.touch.on(
    "end",
    (touch) => {
      if (!touch.isTap) return;
      // Nor does the second half of a double tap mean the window.
      if (written) engine.touches.ground.renew(ground);
      else leave.call(owner, touch);
    },
    owner,
  );
}
