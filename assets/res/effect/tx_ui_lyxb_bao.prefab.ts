/*
 * The opening chest; its light breaks out at 0.7, when the lid changes.
 */
import { chestOpens } from "./draws";

export default chestOpens();
