/*
 * A light blue burst of size 220, its glints flying at 110 to 220.
 */
import { glintBurst } from "./glintBurst";

export default glintBurst("tx_ui_msxf_bao", 0x9fe8ff, 220);
