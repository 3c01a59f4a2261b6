/*
 * Builds the panel that compares two ranks: titles and levels stand left and right of an arrow,
 * and two rows of bonuses below show the value now and next. All words start empty for RankPanel
 * to fill.
 */
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { RankPanel } from "@/home/lord/RankPanel";

/** Distance of the two ranks from the middle. */
const SIDE = 170;

/**
 * The arrow's x of 65 is the middle between the two values, (-60 + 190) / 2, so it must move when
 * either of them does.
 */
const bonus = (name: string, y: number): NodeSpec =>
  node(
    name,
    { y },
    text("name", "", { x: -280, anchorX: 0, color: onInk.minor, fit: 170 }),
    text("now", "", { x: -60, size: 26, bold: true }),
    text("next", "", { x: 190, size: 26, bold: true, color: onInk.gain }),
    image("arrow", "arrow", { x: 65, scale: 0.7 }),
  );

/** Two ranks side by side on dark ground, 600 × 200: bind it as `RankPanel`. */
export const rankPanel = (name: string, place: NodeSettings): NodeSpec =>
  node(
    name,
    { ...place, width: 600, height: 200 },
    use(RankPanel),
    title("lblTitle", "", { x: -SIDE, y: 70, size: 34, fit: 240 }),
    text("lblLevel", "", { x: -SIDE, y: 30, color: onInk.minor }),
    image("arrow", "arrow", { y: 56 }),
    title("lblNextTitle", "", { x: SIDE, y: 70, size: 34, fit: 240 }),
    text("lblNextLevel", "", { x: SIDE, y: 30, color: onInk.minor }),
    node("bonuses", { y: -40 }, bonus("bonus1", 12), bonus("bonus2", -28)),
  );
