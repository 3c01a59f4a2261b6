/*
 * Turning an orange card: a gleam of opacity 130 with the sparks.
 */
import { reveal } from "./grades";

export default reveal("orange");
