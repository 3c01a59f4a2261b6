/*
 * Hands the shared sample horse to the page unchanged.
 */
import { chitu } from "./samples";

export default chitu;
