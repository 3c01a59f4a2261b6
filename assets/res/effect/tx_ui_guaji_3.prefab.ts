/*
 * The fullest load of the tax cart: glow 250 by 150, glints at rate 4.5.
 */
import { taxGlitter } from "./taxGlitter";

export default taxGlitter(3);
