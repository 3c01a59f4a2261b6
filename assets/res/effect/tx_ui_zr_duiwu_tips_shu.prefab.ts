/*
 * A breathing gleam 46 wide in the pale green of shu.
 */
import { gleam } from "./camps";

export default gleam("shu");
