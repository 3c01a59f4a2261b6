// What the layouts of research and appraisal share.
import type { Component, ComponentClass } from "@/engine/Component";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Particles } from "@/engine/components/Particles";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, KIT, text } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { adButton, prizeStrip } from "@/foundation/kit/draws";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { resultFrame } from "@/foundation/kit/results";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { DrawReveal } from "./DrawReveal";
import { WarDrawItem } from "./WarDrawItem";

/** Folder of the feature's pictures. */
export const ART = "res/ui/equipment";

/** Glints that rise from an area. */
export const glints = (x: number, y: number, width: number) =>
  node(
    "glints",
    { x, y },
    use(Particles, {
      picture: `${KIT}/glint`,
      count: 12,
      rate: 5,
      life: [1.6, 2.4],
      area: [width, 60],
      angle: [80, 100],
      speed: [40, 90],
      scale: [0.9, 0.2],
    }),
  );

interface DrawPage {
  /** Name of the scene; its headline is the same with "_headline". */
  scene: string;
  actors: NodeSpec[];
  /** The line that says how far the certain prize is. */
  promise: NodeSpec;
  odds: [name: string, caption: string];
  /** Caption of "btnAd". */
  free: string;
  buttons: NodeSpec;
}

/** The page of a draw: an actor below the headline, "prizes" and the buttons on the desk. */
export function drawPage({
  scene,
  actors,
  promise,
  odds: [name, caption],
  free,
  buttons,
}: DrawPage): NodeSpec {
  return stagedPage({
    stage: {
      picture: `${ART}/${scene}`,
      children: [
        ...actors,
        withEdges(image("headline", `${ART}/${scene}_headline`, { width: 460, height: 130 }), { top: 16 }),
        withEdges(image("promise", "strip_ink", { width: 560, height: 44 }, promise), { top: 152 }),
        withEdges(menuButton(name, "res/ui/main/atlas/main/icon_search", caption, { x: 313 }), { top: 16 }),
        adButton("btnAd", free, { x: 256, y: 64, width: 208, height: 64 }),
      ],
    },
    desk: { height: 310, children: [prizeStrip("strip", { y: 76 }), node("choice", { y: -70 }, buttons)] },
  });
}

const drawnItem = prefab(() =>
  node(
    "drawn_item",
    { width: 140, height: 168 },
    use(WarDrawItem),
    moving(image("rays", "rays_white", { active: false }), turning(16)),
    itemCell("item"),
    text("lblName", "", { y: -82, size: 26, bold: true, outline: 5, fit: 138 }),
  ),
);

/** The view of a draw's result, with these buttons for the next one; bind "reveal" as `DrawReveal`. */
export function resultView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  buttons: NodeSpec,
): NodeSpec {
  const whole = (part: string, ...inside: (NodeSpec | ReturnType<typeof use>)[]) =>
    node(part, WHOLE, everywhere(), ...inside);
  const hint = text("hint", "点击空白区域退出", { size: 26, color: "#E9E2CC", outline: 5 });
  return node(
    name,
    WHOLE,
    use(view),
    everywhere(),
    whole(
      "reveal",
      use(DrawReveal),
      image("night", "white", { width: 2000, height: 2800, tint: 0x0a1216 }),
      node("effNode", { y: 40 }),
      whole(
        "shown",
        resultFrame("titleImg", { y: -20, height: 350, title: "恭喜获得", leaves: false }),
        whole("touchNode", withEdges(hint, { bottom: 170 })),
        node("row", { y: -88, scale: 0.92 }, cellRack("itemNode", { y: 75, cell: drawnItem })),
        // On every phone between the page's own buttons: whoever taps on where he has drawn for free pays for no other draw.
        withEdges(node("choice", {}, buttons), { bottom: 350 }),
      ),
      whole("blocker", use(InputBlocker)),
    ),
  );
}
