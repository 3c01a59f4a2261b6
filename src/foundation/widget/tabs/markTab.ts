import type { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { tapLetters } from "./tapLetters";

/** Shows a tab of `buttonTabs` as the chosen one, or as one of the others; on paper its letters have colours of their own. */
export function markTab({ node }: Button, isChosen: boolean, color?: string): void {
  node.find("plate")!.active = isChosen;
  Object.assign(node.getComponentInChildren(Label)!, color ? { color, bold: true } : tapLetters(isChosen));
}
