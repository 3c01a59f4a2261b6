/*
 * Orange forge light of strength 5: wheel 420 wide, sparks at 270.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#EB9B54", 5);
