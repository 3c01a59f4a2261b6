/*
 * Turns the shared confirmation dialog into a prefab under this name.
 */
import { prefab } from "@/engine/layout";
import { confirmDialog } from "@/foundation/dialog/confirmDialog";

export default prefab(() => confirmDialog("sure_tip_view"));
