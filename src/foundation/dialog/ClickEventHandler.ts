import type { Touch } from "@/engine/touch/Touch";
import { parseGameLink } from "@/foundation/text/GameLink";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { ViewManager } from "@/foundation/view/ViewManager";
import { showPlayer } from "@/foundation/widget/showPlayer";
import { LinkHandler } from "./LinkHandler";

/** Follows the links in chat and descriptions: to a player, an item, a feature, or the explanation of a term. */
export class ClickEventHandler extends LinkHandler {
  protected readonly links = { onClicked: this.onClicked };

  private args: Record<string, unknown> | undefined;

  private readonly roads: Record<string, (value: unknown, touch: Touch) => void> = {
    uid: (uid) => showPlayer(Number(uid)),
    itemId: (id) => JumpViewUtils.clickItemShowView(Number(id), 1, this.node),
    jumpView: (id) => JumpViewUtils.gotoView(Number(id)),
    jumpTips: (id, { point }) =>
      JumpViewUtils.clickTextView(Number(id), ViewManager.Instance.tipsNode.toLocal(point)),
  };

  /** Sets what links with the mode 2 take their value from: the arguments that came with the text. */
  updateArgs(args: Record<string, unknown>) {
    this.args = args;
  }

  onClicked(touch: Touch, parameter: string) {
    console.log("onClicked", parameter);
    const { kind, value } = parseGameLink(parameter, this.args);
    if (Object.hasOwn(this.roads, kind)) this.roads[kind](value, touch);
  }
}
