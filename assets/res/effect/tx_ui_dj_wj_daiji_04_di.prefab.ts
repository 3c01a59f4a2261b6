/*
 * Breathing pedestal light in the darker of the two purple tones.
 */
import { footLight } from "./grades";

export default footLight("purple");
