import { shown } from "../shown";
import { Arrangement } from "./Arrangement";

/** Keeps its node's children side by side, from left to right. */
export class Row extends Arrangement {
  /** Units between neighbours. */
  @shown accessor gap = 0;

  protected get rules() {
    return { columns: Number.POSITIVE_INFINITY, gapX: this.gap };
  }
}
