/*
 * Orange burst, at full light from 0.1 to 0.85.
 */
import { qualityBurst } from "./draws";

export default qualityBurst(0xeb9b54);
