import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { driven, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { ownPlate, rankBadge } from "@/foundation/kit/marks";
import { moving, turning } from "@/foundation/kit/motion";
import { card } from "@/foundation/kit/panels";
import { paintedScene } from "@/foundation/kit/stages";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { RankBoard } from "./RankBoard";
import { RankChange } from "./RankChange";
import { RankItem } from "./RankItem";
import { RankPlayerActor } from "./RankPlayerActor";
import { RankPodium } from "./RankPodium";

const ART = "res/ui/rank";

/** Height of a podium with its sky. */
export const PODIUM_HEIGHT = 560;
/** From a figure's own origin down to the foot of its step. */
const FOOT = 252;
/** By place: where the step stands, and how wide and high it is. */
const STEPS = {
  1: { x: 0, width: 240, height: 236 },
  2: { x: -225, width: 216, height: 204 },
  3: { x: 225, width: 216, height: 192 },
};

const HEADINGS = 48;
const OWN_LINE = 92;

/** One step of a podium, with its foot 252 below its place: bind it as `RankPlayerActor`. */
export function rankActor(name: string, rank: 1 | 2 | 3, place: NodeSettings = {}): NodeSpec {
  const { width, height } = STEPS[rank];
  const floor = height - FOOT - 12;
  const line = (label: string, y: number, size: number, color: string) =>
    text(label, "", { y, size, color, bold: true, fit: width - 40 });
  const size = rank === 1 ? 0.95 : 0.82;
  // The third looks at the winner, as the second does.
  const figure = node(
    "figure",
    { y: floor, scaleX: rank === 3 ? -size : size, scaleY: size },
    image("imgGeneral", "", { anchorY: 0, width: 480, height: 440 }),
    node("spineGen", { active: false }, use(SpineExtends)),
  );
  return node(
    name,
    place,
    use(RankPlayerActor),
    image("step", `${ART}/step_${rank}`, { y: -FOOT, anchorY: 0, width, height }),
    node(
      "nodeGeneral",
      { active: false },
      figure,
      node(
        "nodeLegion",
        { y: floor + 96, active: false },
        image("glow", "glow", { scale: 1.8 }),
        image("legionHead", "", { width: 180, height: 180 }),
      ),
      image("imgRank", "", { y: floor - 38, width: 64, height: 64, scale: rank === 1 ? 1.2 : 0.86 }),
      line("lblTitle", -151, 22, onInk.title),
      line("lblName", -180, 26, onInk.body),
      line("lblProgress", -210, 24, onInk.title),
      line("lblProgress1", -235, 22, onInk.minor),
      node("btnFigure", { y: floor, anchorY: 0, width: width - 30, height: 280 }, use(Button)),
    ),
    text("imgNo", "虚位以待", { y: -170, size: 30, serif: true, color: onInk.minor, active: false }),
  );
}

/** A terrace above the clouds with the figures "actor1" to "actor3"; it stands on its lower edge: bind it as `RankPodium`. */
export function podium(
  name: string,
  { width = 678, height = PODIUM_HEIGHT, ...place }: NodeSettings = {},
): NodeSpec {
  const made = paintedScene(name, { ...place, width, height, picture: `${ART}/heavens` });
  const rays = image("rays", `${ART}/rays`, { width: 520, height: 520 });
  const actors = ([2, 3, 1] as const).map((rank) =>
    rankActor(`actor${rank}`, rank, { x: STEPS[rank].x, y: FOOT }),
  );
  // Inside the scene's mask, which cuts cloaks and blades at the frame.
  made.children[0].children.push(
    withEdges(moving(rays, turning(90)), { bottom: 140 }),
    withEdges(node("steps", { anchorY: 0 }, ...actors), { bottom: 0 }),
  );
  return driven(made, RankPodium);
}

/** What every row of a board begins with: card "bgSp", badge "place", head "headImg" and "lblName". */
export function rankRowStart(width: number, nameWidth = 210): NodeSpec[] {
  const left = -width / 2;
  return [
    card("bgSp", { width, height: 96 }),
    rankBadge("place", { x: left + 64 }),
    playerHead("headImg", { x: left + 166, size: 78 }),
    text("lblName", "", {
      x: left + 218,
      y: 17,
      anchorX: 0,
      size: 28,
      bold: true,
      color: onPaper.title,
      fit: nameWidth,
    }),
  ];
}

/** Row layout for `RankItem`. */
export function rankRow(width = 646): Prefab {
  return prefab(() =>
    node(
      "rank_item",
      { width, height: 96 },
      use(RankItem),
      ...rankRowStart(width),
      text("lblTitle", "", { x: 218 - width / 2, y: -17, anchorX: 0, size: 23, color: onPaper.minor }),
      image("img", "", { x: width / 2 - 172, width: 40, height: 40, active: false }),
      text("lblProgress", "", { x: width / 2 - 100, size: 28, bold: true, color: onPaper.title, fit: 172 }),
    ),
  );
}

/** Podium, headings, rows on whatever paper lies behind, and the own line: bind it as `RankBoard`. */
export function rankBoard(
  name: string,
  { width = 678, height, row, ...place }: NodeSettings & { height: number; row?: Prefab },
): NodeSpec {
  const [left, right] = [16 - width / 2, width / 2 - 16];
  const listTop = PODIUM_HEIGHT + HEADINGS;
  const heading = (label: string, words: string, x: number) =>
    text(label, words, { x, bold: true, color: onInk.title });
  const rows = { width: width - 32, height: height - listTop - OWN_LINE, lineGap: 6, topGap: 8 };
  return node(
    name,
    { ...place, width, height },
    use(RankBoard),
    withEdges(podium("podium", { width }), { top: 0 }),
    withEdges(
      image(
        "headings",
        "desk",
        { width, height: HEADINGS },
        heading("lblPlace", "排名", left + 64),
        heading("lblWho", "玩家", left + 250),
        heading("lblValue", "积分", right - 100),
      ),
      { top: PODIUM_HEIGHT },
    ),
    withEdges(scrollList("list", { ...rows, tmpPrefab: row ?? rankRow(rows.width) }), {
      top: listTop,
      bottom: OWN_LINE,
    }),
    withEdges(
      ownPlate(
        "ownLine",
        { width, height: OWN_LINE },
        text("lblMine", "我的排行：", { x: left + 20, anchorX: 0, size: 28, bold: true }),
        text("lblMyRank", "", { x: left + 164, anchorX: 0, size: 36, bold: true, color: onInk.title }),
        text("lblMyScore", "", { x: right - 100, size: 28, bold: true, color: onInk.title, fit: 190 }),
      ),
      { bottom: 0 },
    ),
  );
}

/** Places fallen or risen on a dark tag, a line on the paper for neither: bind it as `RankChange`. */
export function rankChange(name: string, place: NodeSettings = {}): NodeSpec {
  const made = image(
    name,
    "",
    { width: 100, height: 40, ...place },
    text("tapNo", "—", { color: onPaper.minor, active: false }),
    image("tagDown", "down", { x: -28, active: false }),
    image("tagUp", "up", { x: -28, active: false }),
    text("lblChange", "", { x: 14, bold: true, fit: 58 }),
  );
  return driven(made, RankChange);
}
