/*
 * Supplies the panels about a general's stars, used by both the team page and the sheets. `facts`
 * joins attributes, skills and stars, and `starCostRow` shows the fragments and the button for the
 * next star. Both derive their columns from the width they are given. `skillMedal` sizes its
 * pictures with `size`, while its words keep their size and turn to the title colour above 80.
 */
import { column } from "@/engine/arrange";
import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { attribute, itemCell } from "@/foundation/kit/items";
import { starRow } from "@/foundation/kit/marks";
import { inkPanel } from "@/foundation/kit/panels";
import { SkillItem } from "@/generals/details/SkillItem";
import { StarCostPanel } from "@/generals/details/StarCostPanel";

/** A skill on its medal: bind it as `SkillItem`. */
export const skillMedal = (
  name: string,
  { size = 80, ...place }: NodeSettings & { size?: number },
): NodeSpec =>
  node(
    name,
    { ...place, width: size, height: size },
    use(SkillItem),
    node(
      "btnSkill",
      { width: size, height: size },
      use(Button),
      image("medal", "", { width: size, height: size }),
      image("imgSkill", "", { y: 2, width: size * 0.6, height: size * 0.6 }),
    ),
    node(
      "words",
      { y: -size / 2 },
      image("level", "counter", { y: 2, width: 124, height: 44, scale: 0.62 }),
      text("lblLevel", "", { y: 2, size: 22, bold: true }),
      text("lblSkill", "", {
        y: -30,
        size: 22,
        bold: true,
        color: size > 80 ? onInk.title : onInk.body,
        fit: size + 4,
      }),
    ),
  );

/** Stars, first attributes and skills on an ink panel of this width; the stars stand 105 above its middle. */
export function facts(width: number, place: NodeSettings = {}): NodeSpec {
  // Left edge of the content, 14 inside the panel.
  const left = 14 - width / 2;
  // Leaves 196 for the attributes and 64 for the button, with gaps of 4.
  const first = left + 268;
  // Shares what remains, less 12 at the right, among four skills. A width of 718 gives 106 each
  // and 654 gives 90; the first two medals need 85 between centres, so a much narrower panel makes
  // them touch.
  const pitch = (width / 2 - 12 - first) / 4;
  // The first medal is 90 high at y 17 and the others 80 at y 12, so all end at -28 and their
  // words line up.
  return node(
    "facts",
    place,
    inkPanel("panel", { width, height: 168 }),
    column(
      { name: "attributes", x: left + 98, gap: 6 },
      ...[1, 2, 3].map((i) => attribute(`att${i}`, { width: 196 })),
    ),
    node(
      "btnAtt",
      { x: left + 232, width: 64, height: 132 },
      use(Button),
      image("face", "button_jade_64", { width: 132, height: 64, angle: 90, scaleY: 0.92 }),
      text("label", "详\n情", { size: 26, bold: true, outline: 5, outlineColor: "#123330" }),
    ),
    node(
      "skills",
      {},
      ...[0, 1, 2, 3].map((i) =>
        skillMedal(`skill${i}`, { x: first + (i + 0.5) * pitch, y: i ? 12 : 17, size: i ? 80 : 90 }),
      ),
    ),
    image("starGround", "counter_strong", { y: 105, width: 244, height: 52 }, starRow("stars", { size: 38 })),
    text("lblGrade", "", { x: left, y: 103, anchorX: 0, size: 24, bold: true, outline: 5 }),
  );
}

/** The next star on paper: bind it as `StarCostPanel`. */
export function starCostRow(width: number, place: NodeSettings = {}): NodeSpec {
  // The cell starts at `left` and the button ends at `right`, so the row fills its width exactly.
  const [left, right] = [-width / 2, width / 2];
  // The span between cell and button, with gaps of 14 and 20. At a width of 642 it runs from -195
  // to 85, so the bar is 280 wide and `lblHeld` must fit 144.
  const [from, to] = [left + 126, right - 236];
  // `lblMax` stands on the button's centre and starts hidden, so the button has to go when it is
  // shown.
  return node(
    "starCost",
    place,
    use(StarCostPanel),
    itemCell("fragment", { x: left + 56, size: 112 }),
    text("lblFragment", "", { x: from, y: 34, anchorX: 0, size: 26, bold: true, color: onPaper.title }),
    text("lblHeld", "", { x: to, y: 34, anchorX: 1, size: 26, bold: true, fit: to - from - 136 }),
    progressBar("barFragments", { x: (from + to) / 2, y: -4, width: to - from }),
    text("lblUniversal", "", { x: from, y: -40, anchorX: 0, size: 22, color: onPaper.minor }),
    button("btnStarUp", "升星", { x: right - 108, width: 216, red: "starRed" }),
    text("lblMax", "已满星", { x: right - 108, size: 34, serif: true, color: onPaper.gain, active: false }),
  );
}
