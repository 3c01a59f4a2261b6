import { TableConfig } from "@/foundation/config/TableConfig";
import type { ItemRow, QualityRow } from "@/foundation/service/rows";
import { tableRow, wholeTable } from "@/foundation/service/tables";

/** A picture: a frame and its atlas, or a path of its own and an empty atlas. Nothing shows where the frame is missing. */
export type FrameAndAtlas = [frame?: string, atlas?: string];

/** Paths of the pictures that several features show, and the way from items and qualities to their pictures. */
export class UrlConfig {
  /** Head picture of a player who has none; the build's setting names the resource server, with or without a last slash. */
  static readonly headUrl = `${import.meta.env.VITE_RESOURCE_DOMAIN ?? ""}/heads/user_default.png`.replace(
    /\/+heads/,
    "/heads",
  );

  // Atlases that all features share
  static readonly GENERAL_HEAD_ATLAS = "common/atlas/generalHead";
  static readonly COMMON_ATLAS = "common/atlas/common";
  static readonly SMALL_ICON_ATLAS = "common/atlas/item";
  static readonly RESURE_ATLAS = "common/atlas/settlement";
  static readonly ARRAY_ATLAS = "common/atlas/array";
  static readonly MAGICAL_HEAD_ATLAS = "common/atlas/magical";
  static readonly BOX_ATLAS = "common/atlas/box";
  static readonly QUALITY_ATLAS = "common/atlas/quality";
  static readonly ZHUGONG_ATLAS = "common/atlas/zhugong";

  // Atlases of one feature
  static readonly MAIN_ATLAS = "ui/main/atlas/main";
  static readonly DRAW_CARD_ATLAS = "ui/draw_card/atlas/draw_card";
  static readonly COPY_ATLAS = "ui/copy/atlas/copy";
  static readonly GENERAL_ATLAS = "ui/general/atlas/general";
  static readonly HORSE_ATLAS = "ui/horse/atlas/horse";
  static readonly TRIAL_ATLAS = "ui/trial/atlas/trial";
  static readonly PASS_ATLAS = "ui/pass/atlas/pve";
  static readonly TREASURE_ATLAS = "ui/treasure/atlas/treasure";
  static readonly SHOP_ATLAS = "ui/shop/atlas/shop";
  static readonly MINE_ATLAS = "ui/mine/atlas/mine";
  static readonly LEGION_ATLAS = "ui/legion/atlas/legion";
  static readonly ACTIVITY_ATLAS = "ui/activity/atlas/activity";
  static readonly ACTIVITY_SHOP_ATLAS = "ui/activity/atlas/activityShop";
  static readonly TALENT_ATLAS = "ui/talent/atlas/talent";
  static readonly TREASURE_RECRUIT_PATH = "ui/treasure/atlas/identify";
  static readonly ZHANFA_ATLAS = "ui/zhanfa/atlas/zhanfa";
  static readonly VISIT_ATLAS = "ui/weekly_act/atlas/visit";
  static readonly ACTIVITY_EXT_ATLAS = "ui/activity/atlas/activity_ext";
  static readonly LIANBING_ATLAS = "ui/lianbing/atlas/lianbing";
  static readonly DEFENSE_PAVILION = "ui/defense_pavilion/atlas/defense_pavilion";
  static readonly MAIL_ATLAS = "ui/mail/atlas/mail";
  static readonly TASK_ATLAS = "ui/task/atlas/task";
  static readonly MATCH_ATLAS = "ui/match/atlas/match";
  static readonly SEAL_ATLAS = "ui/seal/atlas/jade";
  static readonly ACT_HORSE_ATLAS = "ui/weekly/atlas/act_horse";
  static readonly ACT_TALENT_ATLAS = "ui/weekly/atlas/act_talent";
  static readonly GIFT_PACK_ATLAS = "ui/activity/atlas/giftPack";
  static readonly TRIAL_MJ_ATLAS = "ui/copy/atlas/trial_mj";
  static readonly PRACTICING = "ui/copy/atlas/practicing";
  static readonly THREE_KINGDOMS = "ui/three_kingdoms/atlas/three_kingdoms";
  static readonly COMLIANCE_ATLAS = "ui/activity/atlas/actComliance";
  static readonly LEGION_BRAWL_ATLAS = "ui/legion_brawl/atlas/legion_brawl";
  static readonly LEGION_BATTLE_ATLAS = "ui/legion_battle/legion_battle";
  static readonly YZ_ATLAS = "ui/yizhu/yizhu";
  static readonly FRIENG_ATLAS = "ui/friend/friend";
  static readonly ADVENTURE_RANK = "ui/adventure_rank/adventure_rank";
  static readonly MILITARY = "ui/military/military";
  static readonly CAPTURE_OFFICAIL_PATH = "ui/offices/offices";

  // Folders, and beginnings of paths
  static readonly UI = "ui";
  static readonly GENERAL_PATH = "ui/general";
  static readonly ACTIVITY_PATH = "ui/activity";
  static readonly TEXT_PATH = "ui/textImg";
  static readonly PRINT_RUNE_PATH = "ui/seal/jade";
  static readonly PRINT_TYPE_PATH_PREFIX = "ui/seal/text_jade_title0";

  // Generals and soldiers
  static readonly GENERAL_HEAD_BG_PATH = "char/head_bg";
  static readonly SOLDIER_DEFAULT_HEAD_BG = "char/head_bg/bg_combat_grunt01";
  static readonly GENERAL_DEFAULT_HEAD_BG = "char/head_bg/bg_combat_hero01";
  static readonly SOLDIER_HEAD_PATH_PREFIX = "char/soldier";
  static readonly ARMS_ICON = "char/soldier/";
  static readonly SKILL_ICON = "char/skill";
  static readonly GENERAL_BIG_IMG = "char/general";
  static readonly GENERAL_SPINE = "char/generalSpine";

  // Battle; "%d" is the map's id
  static readonly BATTLE_UI_ATALS_PATH = "battle/battle_ui";
  static readonly BATTLE_UI_ATLAS = "battle/battle_ui";
  static readonly FIGHT_OBJ_PREFAB_PATH = "battle/game_objects";
  static readonly BATTLE_FLOAT_LABEL_DIR = "battle/float_label";
  static readonly BATTLE_COMMON_RES_DIR = "battle/common";
  static readonly GENERAL_GREEN_BLOOD_PATH = "battle/common/bar_blood_hero02";
  static readonly GENERAL_RED_BLOOD_PATH = "battle/common/bar_blood_hero01";
  static readonly SOLDIER_GREEN_BLOOD_PATH = "battle/common/bar_blood_grunt01";
  static readonly SOLDIER_RED_BLOOD_PATH = "battle/common/bar_blood_grunt02";
  static readonly BATTLE_MAP_PATH_PREFIX = "battle/map/bg_combat_scene%d";

  // Effects of the battle
  static readonly BATTLE_EFFECT_DIR = "effect/battle";
  static readonly BATTLE_COMM_EFFECT_DIR = "effect/battle/common";
  static readonly BATTLE_BUFF_EFFECT_DIR = "effect/battle/buff";
  static readonly BATTLE_SPRINKLE_COIN_EFF = "effect/battle/tx_sprinkle_coin";

  // Buildings; "%d" is the number of the ruin
  static readonly BUILDING_RES_PATH_PREFIX = "building";
  static readonly WALL_DESTROY_PATH = "building/destroy/img_hulk_1";
  static readonly BASECAMP_DESTROY_PATH = "building/destroy/img_hulk_5";
  static readonly DEFANCE_DESTROY_PATH_PREFIX = "building/destroy/img_hulk_%d";

  // Login
  static readonly SING_IN_ATALS = "main_scene/ui/login/atlas/sign_in";

  /** An item's icon. */
  static getItemIcon(icon: string) {
    return `${UrlConfig.UI}/items/${icon}`;
  }

  /** The icon of the item with this id. */
  static getItemIconById(itemId: number | string) {
    const item = itemRow(itemId);
    return item ? UrlConfig.getItemIcon(item.icon) : "";
  }

  /** A small icon of an item. */
  static getItemSmallIcon(frame: string): FrameAndAtlas {
    return [frame, UrlConfig.SMALL_ICON_ATLAS];
  }

  /** The small icon of the item with this id, or its full one where it has no small one. */
  static getItemSmallIconById(itemId: number | string): FrameAndAtlas {
    const item = itemRow(itemId);
    if (!item) return [""];
    return item.smallIcon
      ? UrlConfig.getItemSmallIcon(item.smallIcon)
      : [UrlConfig.getItemIcon(item.icon), ""];
  }

  /** Frame of an item cell. */
  static getQualityFrame(quality: number) {
    return qualityArt(quality, "bgItem", UrlConfig.QUALITY_ATLAS);
  }

  /** The plainer frame of an item cell. */
  static getQualityFrame2(quality: number) {
    return qualityArt(quality, "frameItem", UrlConfig.COMMON_ATLAS);
  }

  /** Background of an item's tip. */
  static getQualityBg(quality: number) {
    return qualityArt(quality, "bgTipsItem", UrlConfig.QUALITY_ATLAS);
  }

  /** Background of a treasure. */
  static getTreasureQualityBg(quality: number) {
    return qualityArt(quality, "bgTreasure", UrlConfig.TREASURE_ATLAS);
  }

  /** Inner ring of a treasure. */
  static getTreasureInner(quality: number) {
    return qualityArt(quality, "innerTreasure", UrlConfig.TREASURE_ATLAS);
  }

  /** Frame of a treasure's icon. */
  static getTreasureCoinFrame(quality: number) {
    return qualityArt(quality, "iconFrameTreasure", UrlConfig.TREASURE_ATLAS);
  }

  /** A treasure's icon. */
  static getTreasureIcon(icon: string) {
    return `${UrlConfig.UI}/treasure/treasure_icon/${icon}`;
  }

  /** A treasure's name as a picture. */
  static getTreasureName(name: string) {
    return `${UrlConfig.UI}/treasure/treasure_name/${name}`;
  }

  /** A horse's icon. */
  static getHorseIcon(icon: string) {
    return `${UrlConfig.UI}/horse/icon/${icon}`;
  }

  /** A legion's icon: the plain one where its leader has named another than those to choose from. */
  static getLegionIcon(icon: string) {
    const rows = Object.values(wholeTable<{ icon: string }>(TableConfig.INFO_LEGION_ICON));
    const isKnown = rows.some((row) => row.icon === icon);
    return `${UrlConfig.UI}/legion/icon/${isKnown ? icon : "img_juntuanqz0"}`;
  }

  /** A building's name as a picture. */
  static getBuildingName(id: number | string) {
    return `${UrlConfig.UI}/name_font/${id}`;
  }

  /** Icon of a treasure task of this grade. */
  static getTreasureTaskQualityIcon(grade: number) {
    return { 2: "icon_treasure_task03", 3: "icon_treasure_task01" }[grade] ?? "icon_treasure_task05";
  }

  /** Sign of a treasure kind. The last two are crossed on purpose. */
  static getTresureType(type: number): string | undefined {
    return [1, 2, 3, 4, 6, 5].map((sign) => `icon_treasure_sign0${sign}`)[type - 1];
  }

  /** Background of a row on a rank board. */
  static getRankBg(rank: number) {
    return ["img_common_first", "img_common_second", "img_common_third"][rank - 1] ?? "img_common_lines18";
  }
}

function itemRow(itemId: number | string) {
  return tableRow<ItemRow>(TableConfig.INFO_ITEMS, itemId);
}

function qualityArt(quality: number, column: keyof QualityRow, atlas: string): FrameAndAtlas {
  const row = tableRow<QualityRow>(TableConfig.INFO_QUALITY_CONFIG, quality);
  return row ? [row[column], atlas] : ["", ""];
}
