import { Growth } from "@/foundation/widget/Growth";
import { type AttrEntry, nameOf, valueText } from "./rules";

/** A line with one special attribute of a treasure, and what the next star makes of it. */
export class TreasureInfoSpAttr extends Growth {
  /** Shows this attribute. */
  updateData({ key, value, next }: AttrEntry) {
    this.show(valueText(key, value), next === undefined ? undefined : valueText(key, next), nameOf(key));
  }
}
