/*
 * Binds TextView to the shared text dialog, which supplies the whole layout.
 */
import { prefab } from "@/engine/layout";
import { textDialog } from "@/foundation/dialog/textDialog";
import { TextView } from "@/home/player/views/TextView";

export default prefab(() => textDialog(TextView, "text_view", ""));
