import { RedDotManager } from "@/foundation/service/RedDotManager";
import { fillList, playClick } from "@/foundation/view/habits";
import type { List } from "@/foundation/widget/list/List";
import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";

/** A tab with a caption, and the path of its red dot. */
export interface Tab {
  name: string;
  dot?: string;
}

/** Fills a strip with tabs that are all as wide; without a width they share the strip. */
export function fillTabs(strip: List, tabs: readonly Tab[], width = strip.node.width / tabs.length): void {
  fillList(strip, CommonGameTap, tabs, (row, { name, dot }, i) => {
    const isRed = dot !== undefined && RedDotManager.Instance.isRedDot(dot);
    row.updateData(name, i < tabs.length - 1, width, isRed);
  });
}

/** Calls back whenever another tab is chosen; a touch has its sound. */
export function whenChosen(strip: List, chosen: () => void): void {
  strip.setSelectHandler(strip, (_row, _index, _previous, byTouch) => {
    if (byTouch) playClick();
    chosen();
  });
}
