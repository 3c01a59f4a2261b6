/*
 * Pink cell light, shared with tx_ui_kuang_wj_06.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_06", 0xff9cc8);
