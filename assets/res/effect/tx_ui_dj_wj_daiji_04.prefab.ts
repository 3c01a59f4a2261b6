/*
 * Rising sparks around a purple general, at the base rate of 3.
 */
import { aura } from "./grades";

export default aura("purple");
