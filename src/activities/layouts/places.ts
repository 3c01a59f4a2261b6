import { Particles } from "@/engine/components/Particles";
import { Row } from "@/engine/components/Row";
import { Skeleton } from "@/engine/components/Skeleton";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, KIT, text, title } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ActHead } from "../common/ActHead";
import { artOf } from "../common/acts";
import { RankDoors } from "../weekly/RankDoors";

// The painted parts of the activities' screens: heads, stages and what stands on them.

/** Size of a painted head. */
export const HEAD = { width: 750, height: 260 };

/** Hourglass and time left on a dark strip: bind "lblTime" as `CountdownLabel`. */
export function timeLeft(place: NodeSettings = {}): NodeSpec {
  const label = text("lblTime", "", { bold: true, fit: 250 });
  label.components.push(use(CountdownLabel, { style: TimeUtils.CD2Str, after: "后结束" }));
  const strip = image(
    "time",
    "strip_ink",
    { ...place, width: 320, height: 40 },
    image("hourglass", "hourglass"),
    label,
  );
  strip.components.push(use(Row, { gap: 8 }));
  return strip;
}

/** Glints that rise slowly within a box. */
export function glints(width: number, height: number, place: NodeSettings = {}, color = "#FFE9A8"): NodeSpec {
  return node(
    "glints",
    place,
    use(Particles, {
      picture: `${KIT}/glint`,
      count: 10,
      rate: 4,
      life: [1.4, 2.4],
      area: [width, height],
      angle: [75, 105],
      speed: [10, 36],
      scale: [0.8, 0.15],
      colors: ["#FFFFFF", color],
    }),
  );
}

/** An activity's painted head of this width, so far below its parent's upper edge: bind "head" as `ActHead`. */
export function actHead(width: number, top: number): NodeSpec {
  const scale = width / HEAD.width;
  const height = HEAD.height * scale;
  const head = node(
    "head",
    { width, height },
    use(ActHead),
    image("imgHead", "", { width, height }),
    glints(260, 90, { x: 190 * scale, y: -30 }),
    timeLeft({ x: -170 * scale, y: 50 - height / 2 }),
    image("edge", "head_edge", { width, height: 24, y: -9 - height / 2 }),
  );
  return withEdges(head, { top });
}

/** The name of an activity and the time left, at the top of its stage. */
export function headline(art: string, { x = 0, scale = 1 } = {}): NodeSpec {
  const below = 75 * scale + 16;
  return withEdges(
    node(
      "headline",
      { x, height: 150 * scale },
      image("imgName", artOf(art, "title"), { width: 460, height: 150, scale }),
      timeLeft({ y: -below }),
    ),
    { top: 12 },
  );
}

/** The one who does the deed of an activity, with the feet at this place. */
export function actor(name: string, art: string, place: NodeSettings): NodeSpec {
  return node(name, place, use(Skeleton, { skeleton: artOf(art, "actor") }));
}

/** A round button with one of the activities' signs. */
export function door(
  name: string,
  sign: string,
  caption: string,
  settings: NodeSettings & { red?: string } = {},
): NodeSpec {
  return menuButton(name, `res/ui/act/sign/${sign}`, caption, { red: `${name}Red`, ...settings });
}

/** The ways to board, rank rewards and missions, one below the other: bind "doors" as `RankDoors`. */
export function rankDoors(top: number): NodeSpec {
  return withEdges(
    node(
      "doors",
      { x: 316, width: 104, height: 112 },
      use(RankDoors),
      door("btnRank", "rank", "排行榜", { red: "redRank" }),
      door("btnReward", "reward", "排名奖励", { y: -116 }),
      door("btnMission", "mission", "任务", { y: -232, red: "redMission" }),
    ),
    { top },
  );
}

/** What stands in place of the buttons when the last round is done: "bgFinished". */
export function finishedMark(y: number): NodeSpec {
  return image(
    "bgFinished",
    "name_plate",
    { y, width: 420, height: 68, active: false },
    title("imgFinished", "全部轮次已完成", { size: 34 }),
  );
}
