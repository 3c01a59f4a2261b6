/*
 * Gives the shared text dialog the notice view, title and picture name.
 */
import { prefab } from "@/engine/layout";
import { NoticeView } from "@/foundation/dialog/NoticeView";
import { textDialog } from "@/foundation/dialog/textDialog";

export default prefab(() => textDialog(NoticeView, "notice_view", "公 告", "post"));
