/*
 * A small pale gold burst whose glints fly at 60 to 120.
 */
import { glintBurst } from "./glintBurst";

export default glintBurst("tx_ui_guaji_shiqu", 0xfff0a8, 120);
