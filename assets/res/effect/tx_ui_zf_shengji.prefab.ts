/*
 * A large pale gold burst, its glints flying at 190 to 380.
 */
import { glintBurst } from "./glintBurst";

export default glintBurst("tx_ui_zf_shengji", 0xffe39a, 380);
