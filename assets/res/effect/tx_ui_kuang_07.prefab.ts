/*
 * Gold cell light, shared with tx_ui_kuang_wj_07.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_07", 0xffd75a);
