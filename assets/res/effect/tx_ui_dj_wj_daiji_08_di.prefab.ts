/*
 * Breathing pedestal light in the darker of the two red tones.
 */
import { footLight } from "./grades";

export default footLight("red");
