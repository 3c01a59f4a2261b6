import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { Growth } from "@/foundation/widget/Growth";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { StarRow } from "@/foundation/widget/StarRow";
import { image, text } from "./basics";
import { onInk, onPaper } from "./colors";

// How far somebody or something has come: stars, places, growth.

/** Five stars of this size: bind it as `StarRow`. With `sockets` the missing ones show dark. */
export function starRow(
  name: string,
  { size = 28, sockets = true, ...place }: NodeSettings & { size?: number; sockets?: boolean } = {},
): NodeSpec {
  const five = (picture: string) =>
    [1, 2, 3, 4, 5].map((i) =>
      image(`star${i}`, picture, {
        x: (i - 3) * (size + 2),
        width: size,
        height: size,
        active: picture !== "",
      }),
    );
  return node(
    name,
    { ...place, width: 5 * size + 8, height: size },
    use(StarRow),
    ...(sockets ? [node("sockets", {}, ...five("star_empty"))] : []),
    // Without sockets a few stars stand in the middle.
    node("lit", {}, ...(sockets ? [] : [use(Row, { gap: 2 })]), ...five("")),
  );
}

/** A place on a board: bind it as `RankBadge`. */
export function rankBadge(name: string, place: NodeSettings = {}): NodeSpec {
  return node(
    name,
    { width: 110, height: 64, ...place },
    use(RankBadge),
    image("bgRank1", "", { width: 64, height: 64, active: false }),
    image(
      "bgRank2",
      "rank_plate",
      { width: 64, height: 48 },
      text("lblRank", "", { size: 26, bold: true, color: "#FFF0CC", fit: 84 }),
    ),
  );
}

/** The ink plate of the player's own line at a board's foot; in the list the own row is the card `card_own`. */
export function ownPlate(
  name: string,
  { width = 678, height = 92, ...place }: NodeSettings = {},
  ...children: NodeSpec[]
): NodeSpec {
  return image(name, "plate_own", { ...place, width, height }, ...children);
}

/** Words on paper that nothing can grow any further: "已满级". */
export const summit = (name: string, words: string, place: NodeSettings): NodeSpec =>
  text(name, words, { ...place, size: 40, serif: true, color: onPaper.gain });

interface GrowthSettings extends NodeSettings {
  /** Picture before the name. */
  icon?: string;
  ground?: "paper" | "ink";
  /** The first line of a table, in title letters: 3阶12级 → 3阶13级. */
  heading?: boolean;
}

/** A line "now → next": bind it as `Growth`. */
export function growth(
  name: string,
  what: string,
  { width = 600, icon, ground = "paper", heading = false, ...place }: GrowthSettings = {},
): NodeSpec {
  const colors = ground === "ink" ? onInk : onPaper;
  const [left, middle, apart] = [12 - width / 2, width * 0.12, width * 0.2];
  const value = { size: heading ? 30 : 26, bold: true, serif: heading, fit: width * 0.29 };
  return node(
    name,
    { ...place, width, height: heading ? 48 : 40 },
    use(Growth),
    ...(icon ? [image("icon", icon, { x: left + 16, width: 32, height: 32 })] : []),
    text("lblWhat", what, {
      x: icon ? left + 40 : left,
      anchorX: 0,
      size: 26,
      color: colors.body,
      fit: width * 0.27 - (icon ? 40 : 0),
    }),
    text("lblNow", "", { x: middle - apart, color: colors.title, ...value }),
    image("arrow", "arrow_gain", { x: middle, scale: heading ? 1 : 0.75 }),
    text("lblNext", "", { x: middle + apart, color: colors.gain, ...value }),
  );
}
