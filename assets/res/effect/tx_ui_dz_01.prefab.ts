/*
 * Grey forge light, the weakest: wheel 324 wide, sparks at rate 150.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#E0E0E0", 1);
