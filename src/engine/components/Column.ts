import { shown } from "../shown";
import { Arrangement } from "./Arrangement";

/** Keeps its node's children one below the other. */
export class Column extends Arrangement {
  /** Units between neighbours. */
  @shown accessor gap = 0;

  protected get rules() {
    return { columns: 1, gapY: this.gap };
  }
}
