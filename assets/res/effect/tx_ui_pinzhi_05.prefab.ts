/*
 * Red burst, with the same timing and size as the other qualities.
 */
import { qualityBurst } from "./draws";

export default qualityBurst(0xff6b55);
