/** Names that design tables and features give to pieces of the kit. */

const ALL = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
/** Most things are green, blue, purple, orange or red; the rare ones have the last three. */
const FIVE = [2, 3, 4, 5, 8];
const THREE = [4, 5, 8];

/** Pictures that come once for every quality: beginning of their name, kit piece, qualities from number 1 on. */
const graded: Record<string, [piece: string, qualities: number[]]> = {
  bg_quality_: ["cell_", ALL],
  bg_tips_: ["plate_", ALL],
  frame_quality_: ["cell_frame_", ALL],
  frame_quality_big_: ["cell_frame_", ALL],
  frame_item_: ["cell_", ALL],
  frame_item2_: ["cell_frame_", ALL],
  frame_weapon_: ["cell_", ALL],
  frame_task_: ["cell_", ALL],
  frame_visit_: ["tablet_", ALL],
  frame_head_: ["ring_", ALL],
  frame_head_top_: ["crest_", ALL],
  bg_treasure_: ["tablet_", FIVE],
  frame_treasure_coin: ["ring_", FIVE],
  bg_hero_level: ["tablet_", FIVE],
  frame_hero_level: ["tablet_", FIVE],
  frame_jy_level: ["tablet_", FIVE],
  frame_jade_level: ["cell_", FIVE],
  frame_prop2_level: ["cell_", FIVE],
  frame_zhanfa_: ["cell_", FIVE],
  frame_common_skilllevel: ["cell_", FIVE],
  frame_horse_plate: ["plate_", FIVE],
  bg_hero_force: ["camp_ground_", [1, 2, 3, 4]],
  bg_hero_: ["camp_ground_", [1, 2, 3, 4]],
  "quality/bg_hero_force": ["ring_", [0, 0, ...THREE]],
  frame_hero_: ["tablet_", [...THREE, ...THREE]],
  frame_recruit_: ["tablet_", THREE],
  frame_general_head_: ["ring_", [1, 3, 5, 8]],
  img_horse_star: ["star_", ALL],
  // The four classes of fighters: shield, blade, bow, fan.
  icon_sign_job: ["class_", [1, 2, 3, 4]],
  icon_zhanfa_sign: ["class_", [1, 2, 3, 4]],
  icon_common_battl: ["class_", [0, 1, 2, 3, 4]],
  icon_common_sx: ["class_", [4, 1, 2, 3]],
  icon_treasure_sign: ["class_", [1, 2, 3, 4, 6, 5]],
  img_hero_paging: ["class_white_", [0, 0, 0, 0, 0, 0, 1, 2, 3, 4]],
  img_hero_force: ["camp_", [1, 2, 3, 4]],
  img_array_force: ["camp_", [1, 2, 3, 4]],
  img_force_text: ["camp_", [1, 2, 3, 4]],
  img_camp_drop: ["camp_drop_", [1, 2, 3, 4]],
};

/** Kit piece → the frame names that mean it. */
const same: Record<string, string> = {
  cell_1: "bg_common_wujiang01",
  cell_empty_ink: "frame_array_01",
  cell_empty_horse: "frame_array_05",
  cell_empty_blade: "frame_array_02",
  cell_empty_armour: "frame_array_03",
  cell_empty_rune: "frame_array_06",
  cell_empty_general: "frame_array_08",
  card: "bg_adventure_01 bg_challenge_01 frame_blcb_plate05 frame_gtz_plate02",
  card_chosen: "bg_challenge_02 frame_blcb_plate01",
  card_own: "bg_adventure_02 frame_blcb_plate02",
  popup: "bg_legion_01 bg_legion_02 bg_city_00 bg_guard01 bg_drill_01 bg_drill_02",
  speech_own: "frame_chat_dialog02",
  speech_other: "frame_chat_dialog01",
  strip_ink: "btn_common_tab11 frame_common_plate02",
  name_plate: "frame_common_plate03",
  counter: "img_crusade_ed01",
  counter_red: "img_crusade_ed02",
  tab_plate: "btn_value_tab02",
  tab_trough: "btn_value_tab01",
  button_gold_72: "btn_common_12",
  button_jade_72: "btn_common_13",
  white: "img_common_zz01",
  rope: "img_ore_07",
  star_white: "icon_common_star02",
  star_shining: "icon_common_star04",
  up: "icon_sign_up01 icon_sign_up02",
  down: "icon_sign_down01 icon_sign_down02",
  online: "icon_sign_online",
  offline: "icon_sign_offline",
  rank_1: "img_common_first bg_fuben_NO01",
  rank_2: "img_common_second bg_fuben_NO02",
  rank_3: "img_common_third bg_fuben_NO03",
  rank: "img_common_lines18",
  grade_1: "icon_treasure_task05",
  grade_2: "icon_treasure_task03",
  grade_3: "icon_treasure_task01",
  won: "bg_fuben_win bg_Practicing_03 img_log_win01",
  lost: "bg_fuben_lost bg_Practicing_02 img_log_lose02",
};

const pieces = new Map(
  Object.entries(same).flatMap(([piece, names]) => names.split(" ").map((name) => [name, piece] as const)),
);

/** The kit piece that a frame name means, perhaps with its atlas before it; nothing for other names. */
export function pieceOf(name: string): string | undefined {
  const piece = pieces.get(name);
  if (piece) return piece;
  const [, beginning = "", number = ""] = /^(.*?)0*(\d+)$/.exec(name) ?? [];
  const [family, qualities = []] = graded[beginning] ?? [];
  const quality = qualities[Number(number) - 1];
  return quality ? `${family}${quality}` : undefined;
}

/** A horse in the bag is the horse of the stable. */
export const realPath = (path: string): string => path.replace(/items\/item_(horse_\d+)$/, "horse/icon/$1");
