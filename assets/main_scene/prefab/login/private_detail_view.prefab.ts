/*
 * Builds the privacy policy's dialog by handing PrivateDetailView to the shared textDialog layout.
 */
import { prefab } from "@/engine/layout";
import { textDialog } from "@/foundation/dialog/textDialog";
import { PrivateDetailView } from "@/home/lord/PrivateDetailView";

export default prefab(() => textDialog(PrivateDetailView, "private_detail_view", ""));
