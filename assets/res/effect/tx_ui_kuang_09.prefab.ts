/*
 * Cyan cell light, shared with tx_ui_kuang_wj_09.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_09", 0x8ceff5);
