/*
 * Builds the explanation dialog on the same layout as the notice view.
 */
import { prefab } from "@/engine/layout";
import { TipsTextView } from "@/foundation/dialog/TipsTextView";
import { textDialog } from "@/foundation/dialog/textDialog";

export default prefab(() => textDialog(TipsTextView, "tips_text_view", "说 明", "hermitage"));
