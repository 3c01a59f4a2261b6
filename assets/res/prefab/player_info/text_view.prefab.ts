import { prefab } from "@/engine/layout";
import { textDialog } from "@/foundation/dialog/textDialog";
import { TextView } from "@/home/player/TextView";

export default prefab(() => textDialog(TextView, "text_view", ""));
