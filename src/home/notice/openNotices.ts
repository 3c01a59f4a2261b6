import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GonggaoPto } from "./GonggaoPto";

/** Opens the notices that wait, each when the one before it is closed. */
export function openNotices() {
  const notice = GonggaoPto.windowGG.shift();
  if (!notice) return;
  const { id, title, content: text } = notice;
  ViewManager.Instance.showView(ViewConfig.NOTICE, { title, text, closeFun: openNotices });
  GonggaoPto.seeGG(id);
}
