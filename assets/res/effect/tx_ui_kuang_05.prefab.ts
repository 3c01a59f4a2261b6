/*
 * Orange cell light; tx_ui_kuang_wj_05 passes on this same prefab, so changes reach both.
 */
import { cellGlow } from "./cellGlow";

export default cellGlow("tx_ui_kuang_05", 0xffc37a);
