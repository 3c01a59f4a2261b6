/*
 * Turning rays 210 wide in the pale violet of qun.
 */
import { halo } from "./camps";

export default halo("qun");
