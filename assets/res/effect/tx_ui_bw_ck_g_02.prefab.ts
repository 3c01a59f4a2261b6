/*
 * A curio of grade 2, in blue light 820 wide.
 */
import { drawLight } from "./drawLight";

export default drawLight("curio", 2);
