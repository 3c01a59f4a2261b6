import { ActionFinishCond } from "../GuideConfig";
import type { GuideRow } from "../rows";

/** True when the step is done, a text when it has failed, nothing when it goes on. */
export type StepEnd = true | string | undefined;

const words = (names: string) => new Set(names.trim().split(/\s+/));

/** Views that come without meaning anything to a step. */
const HARMLESS_OPENINGS = words(`
  main_top_view main_bottom_menu notice_view reconnect_cover_view chapter_tip_view mission_view watting_cover_view
  legion_view legion_list_view legion_info_view horse_menu_view general_talent_view treasure_menu_view
  general_skill_up_view general_view
`);

/** Views that go without meaning anything to a step, also the pages from which a step leads to another tab. */
const HARMLESS_CLOSINGS = words(`
  main_top_view chapter_tip_view notice_view reconnect_cover_view mine_rob_view loading_view horse_view print_view
  battle_loading_view develop_in_view watting_cover_view legion_view legion_list_view legion_info_view
  horse_strength_view copy_activity_view talent_view sure_tip_view main_list_view main_play_list_view
`);

/** Views that may open before the player has pressed the step's button. */
const EARLY = words("pass_view copy_activity_view BoxMaVsView general_star_up_view military_details_view");
/** One more of them, by its name in the view registry. */
const EARLY_VIEW = "MineOther";

/** What it means to a step that a view with this node name has opened. */
export function onOpened(row: GuideRow, isPressed: boolean, name: string, viewName: string): StepEnd {
  if (HARMLESS_OPENINGS.has(name)) return undefined;
  if (row.finishCond !== ActionFinishCond.ViewOpen) return `onViewShow1___${name}`;
  if (!isPressed && !EARLY.has(name) && viewName !== EARLY_VIEW) return `onViewShow2___${name}`;
  return name === row.finishParams?.viewName || `onViewShow___${name}`;
}

/** What it means to a step in the view `own` that a view with this node name has closed. */
export function onClosed(row: GuideRow, own: string, name: string): StepEnd {
  if (HARMLESS_CLOSINGS.has(name)) return undefined;
  if (row.finishCond !== ActionFinishCond.ViewClose) return `onViewClose1___${name}`;
  return name === own || `onViewClose___${name}`;
}

/** What it means to a step that a view shows another of its pages. */
export function onPageTurned(row: GuideRow, isPressed: boolean): StepEnd {
  return (isPressed && row.finishCond === ActionFinishCond.SubViewChange) || "onSubViewChange";
}
