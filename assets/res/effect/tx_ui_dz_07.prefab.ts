/*
 * Gold forge light of strength 7: wheel 468 wide, sparks at 330.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#FFD75A", 7);
