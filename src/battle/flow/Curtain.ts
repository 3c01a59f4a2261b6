import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { BattleLoadingView } from "../view/BattleLoadingView";
import { viewWith } from "./viewWith";

/** The loading screen as a fight uses it: whichever was asked for last holds, also while its layout is on the way. */
export class Curtain {
  private turn = 0;
  private view: BattleLoadingView | undefined;

  /** Covers the screen, and then calls `onCovered`; a loading screen that cannot be had keeps nobody waiting. */
  async cover(onCovered?: () => void): Promise<void> {
    const turn = ++this.turn;
    await openView(ViewConfig.BATTLE_LOADING).catch(() => {});
    if (turn !== this.turn) return;
    this.view = viewWith<BattleLoadingView>(ViewConfig.BATTLE_LOADING, "showLoading");
    await this.view?.showLoading();
    if (turn === this.turn) onCovered?.();
  }

  /** Shows what lies behind. */
  uncover(): void {
    this.turn++;
    if (this.view?.isValid) this.view.hideLoading().catch(() => {});
    else ViewManager.Instance.closeView(ViewConfig.BATTLE_LOADING);
  }
}
