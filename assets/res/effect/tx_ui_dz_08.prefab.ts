/*
 * Red forge light of strength 8: wheel 492 wide, sparks at 360.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#FF6B55", 8);
