import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { getTapFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import type { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { CommonGameTap } from "./CommonGameTap";
import { CommonTabItem } from "./CommonTabItem";
import { FightTypeTapItem } from "./FightTypeTapItem";

/** A tab with a caption, and the path of its red dot. */
export interface Tab {
  name: string;
  dot?: string;
}

/**
 * Fills a strip with tabs that are never locked. A `lockTab` keeps its layout's width and follows its dot by itself; a
 * `textTab` takes `width`, else its share of the strip, and shows its dot as it is at each filling.
 */
export function fillTabs(strip: List, tabs: readonly Tab[], width = strip.node.width / tabs.length): void {
  fillList(strip, ListItem, knownBy(tabs, "name"), (tab, { name, dot }, i) => {
    if (tab instanceof CommonTabItem) tab.updateData(name, true, dot);
    else if (tab instanceof CommonGameTap) tab.updateData(name, i < tabs.length - 1, width, dot);
  });
}

/** Fills a strip with a tab for each fight type; each follows its red dot by itself. */
export function fillTypeTabs(strip: List, width: number, dotOf: (fightType: number) => string): void {
  fillList(strip, FightTypeTapItem, FIGHT_TYPES, (tab, fightType) => {
    tab.updateDate(getTapFightByType(fightType), UrlConfig.GENERAL_ATLAS, width);
    tab.bindRed(dotOf(fightType));
  });
}
