/*
 * Breathing pedestal light in the darker of the two orange tones.
 */
import { footLight } from "./grades";

export default footLight("orange");
