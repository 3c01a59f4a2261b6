/** Every skeleton that a path asks for. */
import { drawPicture } from "../drawPicture";
import { artFor } from "../features";
import { personOf } from "../people/personOf";
import { makeDrum, makeDrumsticks } from "./drum";
import { makeFinger } from "./finger";
import { makePortrait } from "./portrait";
import { buildSkeleton, type Skeleton } from "./Skeleton";
import { makeSparkle } from "./sparkle";

export type { Skeleton } from "./Skeleton";

/** The first that fits the path makes the skeleton from its last word. */
const makers: [RegExp, (name: string) => Skeleton][] = [
  [/char\/generalSpine\//, (name) => makePortrait(name, personOf(name))],
  [/stick/i, makeDrumsticks],
  [/drum|(?:^|[/_])gu(?:$|[/_])/i, makeDrum],
  [/finger|guide|click/i, makeFinger],
  [/btn|button|menu|gift/i, makeSparkle],
];

/** For all other paths: the path's picture, gently rising and sinking. Any animation's name plays this one. */
function makeFloating(path: string): Skeleton {
  const picture = drawPicture(path);
  const at: [number, number] = [-picture.width / 2, -picture.height / 2];
  return buildSkeleton(
    path,
    { picture: { picture, at, joint: [0, 0] } },
    {
      stand: {
        seconds: 1.6,
        moves: {
          picture: {
            shift: [
              [0, 0, 0],
              [0.8, 0, -6],
              [1.6, 0, 0],
            ],
            scale: [
              [0, 1, 1],
              [0.8, 1.03, 1.03],
              [1.6, 1, 1],
            ],
          },
        },
      },
    },
  );
}

/** The skeleton of a path like "res/char/generalSpine/guanyu/guanyu"; the same for the same path. */
export function makeSkeleton(path: string): Skeleton {
  const own = artFor(path).flatMap(({ skeletons = [] }) => skeletons);
  const maker = [...own, ...makers].find(([words]) => words.test(path))?.[1];
  return maker ? maker(path.slice(path.lastIndexOf("/") + 1)) : makeFloating(path);
}
