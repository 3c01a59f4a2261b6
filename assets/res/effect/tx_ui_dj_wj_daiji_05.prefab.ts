/*
 * Rising sparks around an orange general, at rate 3 × 1.3 = 3.9.
 */
import { aura } from "./grades";

export default aura("orange");
