/*
 * Blue burst; the tint colours its rays, not the glow.
 */
import { qualityBurst } from "./draws";

export default qualityBurst(0x79b2ff);
