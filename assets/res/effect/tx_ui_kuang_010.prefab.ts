/*
 * Pale pink cell light that swells and dims every 2.4 seconds.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_010", 0xffb8f0);
