/*
 * A longer forge light of strength 5: the wheel lasts 1.1, its sparks 0.65.
 */
import { forgeLight } from "./forgeLight";

export default forgeLight("#8FDCFA", 5, 1.1);
