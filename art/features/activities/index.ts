/** The places, heads and actors of the timed activities. */
import chances from "virtual:icon/magnifying-glass";
import type { Skeleton } from "../../motion/Skeleton";
import { type Picture, picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { type Look, pictureOf, struck } from "../../thing/Look";
import { boardPieces, edgePlate } from "./board";
import { grove } from "./grove";
import { fengjin, token } from "./halls";
import { headOf, type Place, stageOf, titleOf } from "./Place";
import { ruins } from "./ruins";
import { shrine } from "./shrine";
import { smithy } from "./smithy";
import { steppe } from "./steppe";
import { warTent } from "./warTent";

/**
 * The keys are the folder names that the picture paths and the actor patterns are matched against,
 * so a new activity needs its folder name here. The spread copies grove before adding the board
 * pieces, which leaves the shared grove object unchanged.
 */
const places: Record<string, Place> = {
  guy_hunt: { ...grove, pieces: boardPieces },
  trea_hunt: ruins,
  war_simulate: warTent,
  million_forge: smithy,
  horse: steppe,
  prayer: shrine,
  token,
  fengjin,
};

const signs: Record<string, Look> = {
  chances: struck("gold", chances),
  rank: struck("gold", "laurels"),
  reward: struck("red", "present"),
  mission: struck("paper", "tied-scroll"),
};

const parts: Record<string, (place: Place) => Picture> = { head: headOf, stage: stageOf, title: titleOf };

const NOTHING = picture(1, 1, () => {});

export const pictures: PictureRule[] = [
  { match: /act\/sign\/(\w+)$/, draw: (path, [, name]) => pictureOf(path, signs[name]) },
  {
    match: /ui\/act\/(\w+)\/(\w+)$/,
    // The three common parts win over a piece of the same name. With `ui/act/prayer/cup`, `cup` is
    // not a key of parts, so the shrine's own piece is drawn; a place without such a piece gives
    // the blank picture instead of failing.
    draw: (_, [, name, part]) => parts[part]?.(places[name]) ?? places[name].pieces?.[part] ?? NOTHING,
  },
  { match: /bg_drill_01$/, draw: () => stageOf(warTent) },
  { match: /bg_drill_02$/, draw: () => headOf(warTent) },
  { match: /frame_visit_(\d+)$/, draw: (_, [, quality]) => edgePlate(Number(quality)) },
  { match: /font_weekly_04$/, draw: () => titleOf(steppe) },
  { match: /font_weekly_06$/, draw: () => titleOf(shrine) },
];

/**
 * A place without an actor adds nothing to the list. The horse entry becomes the pattern
 * `act/horse/actor$` paired with the builder function itself, which is not called here.
 */
export const skeletons = Object.entries(places).flatMap(([name, { actor }]): [RegExp, () => Skeleton][] =>
  actor ? [[new RegExp(`act/${name}/actor$`), actor]] : [],
);
