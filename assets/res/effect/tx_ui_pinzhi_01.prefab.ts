/*
 * Green burst, out at once and gone at 1.1.
 */
import { qualityBurst } from "./draws";

export default qualityBurst(0x60cc6c);
