/*
 * Cyan forge light of strength 9: wheel 516 wide, sparks at 390.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#8CEFF5", 9);
