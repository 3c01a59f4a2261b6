/*
 * Turning a purple card: the gleam's opacity is 0, so only sparks show.
 */
import { reveal } from "./grades";

export default reveal("purple");
