// The paths of everything that stands on the map. Unlike those of the pages, these pictures have their size on the
// map: a building's box is its footprint, and its roof rises over it.
import { getBattleGeneralHeadBg, getBattleGeneralHeadTop } from "@/foundation/text/QualityArt";
import { StringUtils } from "@/foundation/text/StringUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import type { OuterLook } from "./commands";
import type { NearWalls } from "./MapGrid";
import { headSkinRow } from "./rows";

const FIGHTERS = "battle/fighter";
const BUILDINGS = `${UrlConfig.BUILDING_RES_PATH_PREFIX}/map`;
/** From this quality on a general has a frame of his own. */
const FRAMED_QUALITY = 5;
/** A general of a greater radius than this, in tiles, is shown so large that he needs finer pictures. */
const GIANT_RADIUS = 2.5;

const sideName = (isOwn: boolean) => (isOwn ? "own" : "foe");

/** A piece of the map's own kit: troughs of bars, shadows, the editor's markers. */
export const commonPicture = (name: string) => `${UrlConfig.BATTLE_COMMON_RES_DIR}/${name}`;

/** The fill of a general's or a building's bar. */
export const largeBar = (isOwn: boolean) =>
  isOwn ? UrlConfig.GENERAL_GREEN_BLOOD_PATH : UrlConfig.GENERAL_RED_BLOOD_PATH;

/** A soldier in the colours of his side. */
export function soldierPictures(head: string, isOwn: boolean) {
  return {
    head: `${FIGHTERS}/${sideName(isOwn)}/${StringUtils.format(head, 1)}`,
    bar: isOwn ? UrlConfig.SOLDIER_GREEN_BLOOD_PATH : UrlConfig.SOLDIER_RED_BLOOD_PATH,
  };
}

/** A general: the ring of his side, the frame behind his head and the overlay before it; empty where there is none. */
export function generalPictures(
  head: string,
  quality: number,
  headSkin: number,
  isOwn: boolean,
  radius: number,
) {
  const folder = radius > GIANT_RADIUS ? `${FIGHTERS}/giant` : FIGHTERS;
  const [frame, overlay] = frameNames(quality, headSkin).map((name) =>
    name ? `${folder}/frame/${name}` : "",
  );
  const ring = `${folder}/ring_${sideName(isOwn)}`;
  return { ring, frame, overlay, head: `${folder}/general/${head}`, bar: largeBar(isOwn) };
}

function frameNames(quality: number, headSkin: number) {
  if (headSkin > 1) return [headSkinRow(headSkin)?.icon, headSkinRow(headSkin)?.icon_top];
  if (quality >= FRAMED_QUALITY) return [getBattleGeneralHeadBg(quality), getBattleGeneralHeadTop(quality)];
  return [UrlConfig.GENERAL_DEFAULT_HEAD_BG.split("/").at(-1), ""];
}

/** Ten levels look alike. */
export const artTier = (level: number) => Math.min(10, Math.max(1, Math.ceil(level / 10)));

/** A building or its base, by a name of `info_building_res`. */
export const buildingPicture = (name: string | undefined, level: number) =>
  name ? `${BUILDINGS}/${StringUtils.format(name, artTier(level))}` : "";

/** A piece of wall, open towards its neighbours: "img_wall3_0011" lies in a row. */
export const wallPicture = (level: number, near: NearWalls) =>
  `${BUILDINGS}/img_wall${artTier(level)}_${near.join("")}`;

/** The heaps that a tower may leave. */
export const TOWER_RUINS = [3, 4].map((ruin) =>
  StringUtils.format(UrlConfig.DEFANCE_DESTROY_PATH_PREFIX, ruin),
);

/** Picture and offset of an outer building. The text is another player's: only a plain name becomes a path. */
export function outerLook(extra: string) {
  let look: OuterLook | null = null;
  try {
    look = JSON.parse(extra);
  } catch {}
  if (!look?.visible || typeof look.res !== "string" || !/^[\w-]+$/.test(look.res)) return undefined;
  const [x, y] = [0, 1].map((axis) => Number(look.offset?.[axis]) || 0);
  return { picture: `${BUILDINGS}/${look.res}`, x, y };
}
