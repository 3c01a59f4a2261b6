import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralFightType, GeneralQuality } from "@/foundation/config/ToolConst";
import type { QualityRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";

// Names, colours and picture frames by quality, fight type and home. What there is none of is an empty text.

/** Looks a code up in a column of the quality table. */
const column =
  (name: keyof QualityRow, other = "") =>
  (quality: number) =>
    tableRow<QualityRow>(TableConfig.INFO_QUALITY_CONFIG, quality)?.[name] ?? other;

/** Looks a code up in a list of names. */
const choice =
  (names: Record<number, string>, other = "") =>
  (code: number) =>
    names[code] ?? other;

/** A quality's name: 紫. */
export const getQualityName = column("name");
/** A quality's text colour. */
export const getQualityColor = column("color", "#FFFFFF");
/** Background colour of a quality. */
export const getQualityBgColor = column("bgColor");
/** Colour of the stars of a tier. */
export const getStarColor = column("starColor");
/** Background of a cell. */
export const getQualityBg = column("bg");
/** Frame of a cell. */
export const getQualityFrame = column("frame");
/** Background of a large cell. */
export const getQualityBigBg = column("bigFrame");
/** Background of a weapon on the home screen. */
export const getQualityMainEquipBg = column("bgWeapon");
/** Background of a general's head in battle. */
export const getBattleGeneralHeadBg = column("headBgImg");
/** What lies over a general's head in battle. */
export const getBattleGeneralHeadTop = column("headTopImg");
/** Background of a talent. */
export const getTalentQuaBg = column("talentBg");
/** Background of a horse. */
export const getHorseQuaBg = column("mainHorseBg");
/** Background of a tactic. */
export const getZhanfaQuaBg = column("zhanfaBg");
/** Background of a general. */
export const getGenQuaBg = column("heroBg");
/** Background of a card of the collection atlas. */
export const getAtlasGenBg = column("atlasBg");
/** Background of a general in the team. */
export const getWarBgByQua = column("warBg");
/** Background of a general's home. */
export const getCityBgByQuality = column("countryBg");
/** Background of an item in a mission. */
export const getTaskItemQuaBg = column("taskBg");
/** Background of a building or soldier. */
export const getMilitaryQuaBg = column("militaryBg");
/** Plate of a cell on the edge of the guy hunt's board. */
export const getGuyHuntBg = column("guyHuntBg");
/** Frame of a recruited general. */
export const getTroopsGenByQuality2 = column("recruitBg");

const { GREEN, BLUE, PURPLE, ORANGE, RED } = GeneralQuality;

/** Text colour of a quality on dark ground. */
export const getColorByQuality = choice(
  { [GREEN]: "#60cc6c", [BLUE]: "#79b2ff", [PURPLE]: "#be96ff", [ORANGE]: "#eb9b54" },
  "#E0E0E0",
);
/** A quality in a word. */
export const getDescByQuality = choice({
  [GREEN]: "普通",
  [BLUE]: "#稀有",
  [PURPLE]: "无双",
  [ORANGE]: "#传说",
});
/** Frame of a bag cell. */
export const getQualityBagFrame = choice(
  {
    [GREEN]: "frame_prop2_level01",
    [BLUE]: "frame_prop2_level02",
    [PURPLE]: "frame_prop2_level03",
    [ORANGE]: "frame_prop2_level04",
  },
  "bg_common_wujiang01",
);
/** Frame of a general in a list of troops. */
export const getTroopsGenByQuality = choice(
  {
    [GREEN]: "frame_hero_level01",
    [BLUE]: "frame_hero_level02",
    [PURPLE]: "frame_hero_level03",
    [ORANGE]: "frame_hero_level04",
  },
  "bg_common_wujiang01",
);
/** What lies over a rare general's frame. */
export const getGenTopQuaBg = choice({
  [PURPLE]: "frame_hero_04",
  [ORANGE]: "frame_hero_05",
  [RED]: "frame_hero_06",
});

const { SHIELD, SWORD, BOW, FAN } = GeneralFightType;

/** Icon of a fight type. */
export const getTroopsFightByType = choice({
  [SHIELD]: "icon_common_sx02",
  [SWORD]: "icon_common_sx03",
  [BOW]: "icon_common_sx04",
  [FAN]: "icon_common_sx01",
});
/** Icon of a fight type on the home screen. */
export const getMainFightByType = choice({
  [SHIELD]: "icon_sign_job01",
  [SWORD]: "icon_sign_job02",
  [BOW]: "icon_sign_job03",
  [FAN]: "icon_sign_job04",
});
/** Picture of a fight type on a tab. */
export const getTapFightByType = choice({
  [SHIELD]: "img_hero_paging07",
  [SWORD]: "img_hero_paging08",
  [BOW]: "img_hero_paging09",
  [FAN]: "img_hero_paging10",
});
/** A fight type in one character. */
export const getFightName = choice({ [SHIELD]: "盾", [SWORD]: "剑", [BOW]: "弓", [FAN]: "扇" });
/** Whom a kind of treasures serves: the generals of a fight type, buildings or soldiers. */
export const getTreasureName = choice({
  [SHIELD]: "盾将",
  [SWORD]: "剑将",
  [BOW]: "弓将",
  [FAN]: "扇将",
  5: "建筑",
  6: "兵种",
});

/** Name of a general's home. */
export const getGeneralCity = choice({ 1: "魏", 2: "蜀", 3: "吴", 4: "群" }, "魏");

/** The picture of a home, numbered 01 to 04. */
const homePicture = (name: string) => (home: number) => `${name}0${[1, 2, 3, 4].includes(home) ? home : 1}`;

/** Name of a home as a picture. */
export const getCityImgByHome = homePicture("img_force_text");
/** Picture of a home beside a general. */
export const getGeneralCityImg = homePicture("img_hero_force");
/** Picture of a home in the battle array. */
export const getMainCityImg = homePicture("img_array_force");
