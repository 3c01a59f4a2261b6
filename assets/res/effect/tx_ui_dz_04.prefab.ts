/*
 * Purple forge light of strength 4: wheel 396 wide, sparks at 240.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#BE96FF", 4);
