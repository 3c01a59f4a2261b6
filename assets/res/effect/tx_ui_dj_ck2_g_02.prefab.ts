/*
 * Behind an orange card: a 468 glow and turning rays 494 wide.
 */
import { shine } from "./grades";

export default shine("orange");
