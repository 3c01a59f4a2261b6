/*
 * Pink forge light of strength 6: wheel 444 wide, sparks at 300.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#FF9CC8", 6);
