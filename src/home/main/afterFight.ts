import { BattleManager } from "@/battle/BattleManager";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { HomeQueue } from "@/foundation/unlock/HomeQueue";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GonggaoPto } from "@/home/notice/GonggaoPto";

/** Whether the last fight leaves something to open. */
export const hasViewsToOpen = () =>
  BattleManager.goId !== undefined || BattleManager.exitFightOpenViews.length > 0;

/**
 * Opens the views that the last fight leaves, one after the other, and then all that has waited for the home screen. A
 * jump takes the place of all this: the rest goes on waiting.
 */
export async function openViews() {
  const { goId, exitFightOpenViews } = BattleManager;
  if (goId !== undefined) {
    JumpViewUtils.gotoView(goId);
    return;
  }
  for (let next = exitFightOpenViews.shift(); next; next = exitFightOpenViews.shift())
    // One that cannot be shown keeps nobody from home.
    await ViewManager.Instance.showView(next.view, next.param).catch(() => {});
  viewShowFinish();
}

/** The home screen stands: shows notices, and the features that have opened meanwhile. */
export function viewShowFinish() {
  EventManager.Instance.emit(EventConfig.MAIN_VEIW_SHOW_FINISH);
  openNotice();
  EventManager.Instance.emit(EventConfig.GONGGAO_TIP_UPDATE);
  HomeQueue.showAll();
}

/** Each notice follows when the one before it is closed. */
function openNotice() {
  const notice = GonggaoPto.windowGG.shift();
  if (!notice) return;
  const { id, title, content: text } = notice;
  ViewManager.Instance.showView(ViewConfig.NOTICE, { title, text, closeFun: openNotice });
  GonggaoPto.seeGG(id);
}
