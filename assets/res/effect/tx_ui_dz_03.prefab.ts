/*
 * Blue forge light of strength 3: wheel 372 wide, sparks at 210.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#79B2FF", 3);
