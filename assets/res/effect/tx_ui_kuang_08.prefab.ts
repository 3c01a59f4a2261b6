/*
 * Light red cell light, shared with tx_ui_kuang_wj_08.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_08", 0xff8a6b);
