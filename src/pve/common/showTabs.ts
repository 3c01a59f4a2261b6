import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import type { List } from "@/foundation/widget/list/List";
import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";

/** Fills a strip with tabs of equal width and chooses the first; `onChoose` hears of that too. */
export function showTabs(
  strip: List,
  count: number,
  fill: (tab: Node, index: number, width: number) => void,
  onChoose: (index: number) => void,
): void {
  strip.setRenderHandler(strip, (tab, index) => fill(tab, index, strip.node.width / count));
  strip.setSelectHandler(strip, (_tab, index, _previous, byTouch) => {
    if (byTouch) AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    onChoose(index);
  });
  strip.numItems = count;
  strip.selectedId = 0;
}

/** The same for tabs with these captions. */
export function showTextTabs(strip: List, captions: string[], onChoose: (index: number) => void): void {
  const fill = (tab: Node, index: number, width: number) =>
    tab.getComponent(CommonGameTap)?.updateData(captions[index], index < captions.length - 1, width);
  showTabs(strip, captions.length, fill, onChoose);
}
