import { engine } from "../Engine";
import { lettersBox, type Worded, wordsOf } from "../extent";
import { overlap, type Rect } from "../geometry";
import { type Sight, sights } from "./sights";

/** Units by which the boxes of two texts may overlap before their letters can. */
const AIR = 6;
/** Change of a pixel's colour, of 255, from which a letter is seen there. */
const INK = 64;
/** Square units that two texts must both have inked. */
const SHARED = 16;

interface Text {
  words: Worded;
  box: Rect;
}

const tell = ({ node, text }: Worded) => `${node.path} "${text}"`;

/** Texts that are wider than their box, or than the window behind which they lie. */
export const cutTexts = (): string[] =>
  sights()
    .filter(isCut)
    .map(({ node }) => tell(wordsOf(node)!));

function isCut({ node, whole, window }: Sight): boolean {
  const words = wordsOf(node);
  if (!words?.text) return false;
  const room = node.width || Number.POSITIVE_INFINITY;
  return words.textWidth > room + 1 || whole.width > (window?.width ?? Number.POSITIVE_INFINITY) + 1;
}

/**
 * Pairs of texts below the node of this name whose letters run into each other. The picture decides, so what lies under
 * an opaque window or outside its list does not count; nor do a text's own shadow and a slanting stamp.
 */
export function collidingTexts(root: string): string[] {
  const texts = sights().flatMap(({ node, window }): Text[] => {
    const words = wordsOf(node);
    if (!words?.text || !words.enabled || !node.path.includes(`/${root}/`) || slants(words)) return [];
    const box = node.boxToWorld(lettersBox(words));
    return [{ words, box: overlap(box, window ?? engine.scene.worldBox) }];
  });
  return texts.flatMap((lower, i) =>
    texts
      .slice(i + 1)
      .filter((upper) => upper.words.text !== lower.words.text && collide(lower, upper))
      .map((upper) => `${tell(lower.words)} and ${tell(upper.words)}`),
  );
}

function slants({ node }: Worded) {
  const [left, right] = [node.toWorld(), node.toWorld({ x: 100, y: 0 })];
  return Math.abs(left.y - right.y) > 1;
}

function collide(one: Text, other: Text): boolean {
  const box = overlap(one.box, other.box);
  if (box.width < AIR || box.height < AIR) return false;
  const pictureWith = (shown?: Text) => {
    for (const text of [one, other]) text.words.enabled = text === shown;
    engine.draw();
    return engine.screen.read(box);
  };
  const [bare, first, second] = [pictureWith(), pictureWith(one), pictureWith(other)];
  one.words.enabled = true;
  const inked = (picture: Uint8ClampedArray, at: number) =>
    [at, at + 1, at + 2].some((i) => Math.abs(picture[i] - bare[i]) > INK);
  let shared = 0;
  for (let at = 0; at < bare.length; at += 4) if (inked(first, at) && inked(second, at)) shared++;
  return shared >= SHARED;
}
