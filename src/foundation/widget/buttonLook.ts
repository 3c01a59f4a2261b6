import type { Button } from "@/engine/components/Button";
import type { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";

/** Letters on the four kinds of buttons. */
export const BUTTON_LETTERS = {
  gold: { color: "#4A2407", outline: 0 },
  jade: { color: "#F4FFF8", outline: 5, outlineColor: "#123330" },
  red: { color: "#FFF4DF", outline: 5, outlineColor: "#57130C" },
  grey: { color: "#F0F0EA", outline: 5, outlineColor: "#4B4F4E" },
};

/** Turns a button of the kit, with its caption, into one of another kind. */
export function dressButton(button: Button, caption: Label, kind: keyof typeof BUTTON_LETTERS) {
  const picture = `common/atlas/kit/button_${kind}_${button.node.height}`;
  button.getComponent(Sprite)!.picture = picture;
  button.pressedPicture = `${picture}_down`;
  Object.assign(caption, BUTTON_LETTERS[kind]);
}
