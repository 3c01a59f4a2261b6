/*
 * A book of grade 3, in purple light 950 wide.
 */
import { drawLight } from "./drawLight";

export default drawLight("book", 3);
