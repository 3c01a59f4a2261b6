/*
 * The falling card back; drop is a finished prefab, not a function.
 */
import { drop } from "./grades";

export default drop;
