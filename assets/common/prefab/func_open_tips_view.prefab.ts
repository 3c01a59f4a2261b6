/*
 * Turns the shared announcement layout into a prefab under this name.
 */
import { prefab } from "@/engine/layout";
import { announcement } from "@/foundation/dialog/announcement";

export default prefab(() => announcement("func_open_tips_view"));
