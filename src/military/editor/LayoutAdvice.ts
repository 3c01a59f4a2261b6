import { ViewConfig } from "@/foundation/config/ViewConfig";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { DefenceLayout } from "./DefenceLayout";
import { DefensePto } from "./DefensePto";

/** The layout that the server recommends, for the editor that has asked for it. */
export class LayoutAdvice {
  /** What the player had before him when he asked, until the answer comes. */
  private asked: Pick<DefenceLayout, "revision" | "selected"> | undefined;

  constructor(private readonly layout: DefenceLayout) {}

  /** Asks the server. */
  ask() {
    const { revision, selected } = this.layout;
    this.asked = { revision, selected };
    DefensePto.rpc_server_fetch_cur_recommend_defense();
  }

  /** An answer has come: it changes nothing that the player has touched meanwhile, or is asked about. True if it is taken. */
  take(): boolean {
    const { asked, layout } = this;
    if (!asked) return false;
    this.asked = undefined;
    const isUntouched = asked.revision === layout.revision && asked.selected === layout.selected;
    const { SURE_TIP } = ViewConfig;
    // One that slides out has been answered, perhaps just now about this very layout.
    const isFree = isUntouched && (SURE_TIP.closing || !ViewManager.Instance.isOpen(SURE_TIP));
    if (isFree) layout.replace(DefensePto.getRecommData());
    else showTips("布局正在编辑，未使用推荐阵型");
    return isFree;
  }
}
