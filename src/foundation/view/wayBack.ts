import { Button } from "@/engine/components/Button";
import { build } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { pictureButton } from "@/foundation/kit/basics";

const NAME = "wayBack";

/**
 * Lays a closing button over a view that could not fill itself: its own may be among what is missing. It lies in the
 * upper left corner, where it covers no other.
 */
export function addWayBack(view: Node, close: () => void): void {
  const button = build(pictureButton(NAME, "close", { x: 52 - view.width / 2, y: view.height / 2 - 52 }));
  view.addChild(button).getComponent(Button)?.onClick(close);
}

/** Takes the button away again, for the view's next try. */
export function removeWayBack(view: Node): void {
  view.find(NAME)?.destroy();
}
