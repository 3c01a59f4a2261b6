/*
 * Holds the pieces from which a result screen is put together. `resultScroll` stacks the frame,
 * the shields and a group of lines, where the caller's sections surround the reward heading and
 * the reward list; that group fades in as one between 0.2 and 0.4. `resultButtons` hangs the
 * caller's extra nodes under the second button, so they move and hide with it. Sections use `LINE`
 * as their width to match the rewards.
 */
import { BattleOverViewItem } from "@/battle/result/BattleOverViewItem";
import { BattleSkipFightOverItem } from "@/battle/result/BattleSkipFightOverItem";
import { ResultButtons } from "@/battle/result/ResultButtons";
import { ResultScroll } from "@/battle/result/ResultScroll";
import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { entering, glide } from "@/foundation/kit/motion";
import { resultFrame } from "@/foundation/kit/results";
import { cellRack } from "@/foundation/kit/rows";

/** Width of a line of the scroll. */
export const LINE = 620;

/**
 * The inner item is given the same 104 as the node around it, so the two must change together.
 * Five cells with gaps of 14 take 576 of a line's 620; six would take 694.
 */
const rewardCell = prefab(() =>
  node("reward", { width: 104, height: 104 }, use(BattleOverViewItem), itemCell("item", { size: 104 })),
);

/** A way to grow stronger. */
export const shortcutCell = prefab(() =>
  node(
    "shortcut",
    { width: 170, height: 136 },
    use(BattleSkipFightOverItem),
    node(
      "btnGo",
      { width: 150, height: 130 },
      use(Button),
      image("icon", "", { y: 18, width: 92, height: 92 }),
      text("lblName", "", { y: -46, bold: true, color: "#FFF7E4", outline: 5, fit: 150 }),
    ),
  ),
);

/** A dark line between two ornaments. */
export const wingedLine = (name: string, ...middle: NodeSpec[]) =>
  node(
    name,
    { width: LINE, height: 64 },
    image("band", "tip_band", { width: LINE, height: 50, opacity: 170 }),
    image("wingLeft", "wing_left", { x: -190 }),
    image("wingRight", "wing", { x: 190 }),
    ...middle,
  );

/**
 * `side` sets the place and `i` the name, so `sheild1` to `sheild3` run from left to right. A side
 * of 0 counts as false and picks the middle values: higher at 294 and larger at 1.08, against 250
 * and 0.8 for the outer two, which tilt by 22 either way. Each full star is a child of its empty
 * place and so inherits its position, size and tilt. Both the group and the full stars start
 * inactive, so a star needs both switched on to be seen.
 */
const shields = () =>
  node(
    "nodeSheild",
    { active: false },
    ...[-1, 0, 1].map((side, i) =>
      image(
        "place",
        "star_big_empty",
        { x: side * 122, y: side ? 250 : 294, scale: side ? 0.8 : 1.08, angle: -side * 22 },
        image(`sheild${i + 1}`, "star_big", { active: false }),
      ),
    ),
  );

/** Headline and scroll, with these lines above and below the rewards: bind "result" as `ResultScroll`. */
export const resultScroll = (above: NodeSpec[], below: NodeSpec[]) =>
  node(
    "result",
    {},
    use(ResultScroll),
    resultFrame("bg", { height: 470, crest: "win", leaves: false }),
    shields(),
    entering(
      node(
        "lines",
        {},
        ...above,
        wingedLine(
          "nodeResTips",
          image("iconZhangong", "", { x: -52, width: 46, height: 46 }),
          text("lblZhangong", "", { x: -18, anchorX: 0, size: 34, bold: true, fit: 150 }),
          text("lblTip", "获得奖励", { size: 28, bold: true, color: onInk.title }),
        ),
        cellRack("listResource", { cell: rewardCell, width: LINE, height: 120 }, use(Row, { gap: 14 })),
        ...below,
      ),
      { opacity: glide(0.2, 0.4, 0, 255) },
    ),
  );

/** The way out and the way on, with these below the second: bind "buttons" as `ResultButtons`. */
export const resultButtons = (...belowNext: NodeSpec[]) =>
  node(
    "buttons",
    {},
    use(ResultButtons),
    button("btnExit", "", { kind: "jade", label: "exitLabel" }),
    button("btnNext", "", { label: "nextLabel" }, ...belowNext),
  );
