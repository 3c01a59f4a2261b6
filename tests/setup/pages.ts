import type { ViewKey } from "./samples";

/** Tabbed windows, each with the views that a player only ever sees as its pages, by the type of their tab. */
const PAGES: [window: ViewKey, pages: Record<number, ViewKey>][] = [
  ["MISSION_VIEW", { 1: "MISSION_MAIN_TASK", 2: "MISSION_DAILY_TASK" }],
  ["GENERAL", { 0: "GENERAL_TEAM", 1: "HORSE" }],
  ["HORSE_MENU", { 1: "HORSE_STRENGTH" }],
  ["LEGION_MENU", { 1: "LEGION_INFO", 2: "LEGION_MEMBER", 3: "LEGION_BOSS" }],
  ["LEGION_CREATE_MENU", { 1: "LEGION_LIST" }],
  ["TREASURE_MENU", { 1: "TREASURE", 2: "TREASURE_RECRUIT" }],
  ["GUY_HUNT_MENU", { 1: "GUY_HUNT", 3: "WEEKLY_ACT_GIFT" }],
  ["TREA_HUNT_MENU", { 1: "TREWA_HUNT_VIEW", 2: "WEEKLY_ACT_CHALLENGE", 4: "TREWA_HUNT_EXCHANGE" }],
  ["WAR_SIMULATE_MENU", { 1: "WAR_SIMULATE_VIEW", 4: "WEEKLY_ACT_EXCHANGE" }],
  ["MILLION_FORGE_MENU", { 1: "MILLION_FORGE_VIEW" }],
  ["ACT_TKT_MENU", { 1: "ACT_TKT", 2: "ACT_TKT_MISSION", 3: "ACT_TKT_GIFT" }],
  ["ACT_TALENT_MENU", { 1: "ACT_TALENT", 2: "ACT_TALENT_MISSION", 3: "ACT_TALENT_GIFT" }],
  ["ACT_HORSE_MENU", { 1: "ACT_HORSE", 2: "ACT_HORSE_MISSION", 3: "ACT_HORSE_GIFT" }],
];

/** The window in which this view is a page, and the tab that shows it. */
export function windowOf(key: ViewKey) {
  for (const [window, pages] of PAGES)
    for (const [type, page] of Object.entries(pages))
      if (page === key) return { window, selectType: Number(type) };
  return undefined;
}
