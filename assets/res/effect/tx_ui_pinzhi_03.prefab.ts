/*
 * Purple burst, its light 460 wide before scaling.
 */
import { qualityBurst } from "./draws";

export default qualityBurst(0xbe96ff);
