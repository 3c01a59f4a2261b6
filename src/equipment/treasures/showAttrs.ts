import { Growth } from "@/foundation/widget/Growth";
import type { CellRack } from "@/foundation/widget/list/CellRack";
import { type AttrEntry, nameOf, valueText } from "./rules";

/** Fills a rack of "now → next" lines with a treasure's special attributes. */
export function showAttrs(rack: CellRack, entries: AttrEntry[]): void {
  rack.show(entries, (line, { key, value, next }) => {
    line
      .getComponent(Growth)
      ?.show(valueText(key, value), next === undefined ? undefined : valueText(key, next), nameOf(key));
  });
}
