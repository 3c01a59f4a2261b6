import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";

const view = ViewConfig.ITEM_GET_VIEW;

/** Opens the reward popup. One that is still open would stay below what has opened since, like the offer that sold this. */
export function popUp(items: ItemAmount[]) {
  const views = ViewManager.Instance;
  if (views.isOpen(view) && views.getTopView()?.viewInfo !== view) views.closeView(view);
  return openView(view, items);
}

/** Opens it on its turn. */
export function showGain(items: ItemAmount[], open: () => unknown = () => popUp(items)) {
  ShowQueue.add({ urgency: Urgency.RESULT, place: Place.ANYWHERE, view, open });
}

/** Opens it on its turn for what a draw has brought. */
export const showDrawn = (items: ItemAmount[]) =>
  showGain(items, () => popUp(items).then(() => engine.touches.ground.reveal()));
