/*
 * Green forge light of strength 2: wheel 348 wide, sparks at 180.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#60CC6C", 2);
