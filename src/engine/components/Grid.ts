import { shown } from "../shown";
import { Arrangement } from "./Arrangement";

/** Keeps its node's children in lines of equal length, from left to right and from top to bottom. */
export class Grid extends Arrangement {
  /** Children in one line. */
  @shown accessor columns = 1;
  /** Units between neighbours in a line. */
  @shown accessor gapX = 0;
  /** Units between lines. */
  @shown accessor gapY = 0;

  protected get rules() {
    const { columns, gapX, gapY } = this;
    return { columns, gapX, gapY };
  }
}
