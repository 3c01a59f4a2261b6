import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, prefab, type Settings, use } from "@/engine/layout";
import { AdButton } from "@/foundation/widget/AdButton";
import { DrawResult } from "@/foundation/widget/items/DrawResult";
import { type ButtonSettings, button, image, redDot, split, text } from "./basics";
import { onInk } from "./colors";
import { price, tickBox } from "./controls";
import { itemCell, rewardStrip } from "./items";
import { moving, turning } from "./motion";
import { inkPanel } from "./panels";
import { cellRack } from "./rows";

// What the pages of all draws share.

/** What may be won, on ink below a plaque: bind "prizes" as `RewardStrip`. */
export function prizeStrip(
  name: string,
  { width = 718, ...place }: NodeSettings = {},
  words = "可能获得",
): NodeSpec {
  return inkPanel(
    name,
    { ...place, width, height: 132 },
    rewardStrip("prizes", { anchorX: 0.5, y: -6, width: width - 32 }),
    image(
      "plaque",
      "name_plate",
      { y: 68, width: 176, height: 48 },
      text("label", words, { size: 26, serif: true, color: "#FFF3D2", fit: 150 }),
    ),
  );
}

/**
 * One draw in jade and ten in gold, on ink: the buttons "btnCommon" and "btnAdvance", their `PriceLabel`s "nodeCommon"
 * and "nodeAdvance", their marks "redCommon" and "redAdvance", and above them the `Toggle` "btnTick". The words on the
 * second are "lblMulti".
 */
export function drawButtons(
  name: string,
  [once, often]: [string, string],
  place: NodeSettings = {},
): NodeSpec {
  const draw = (id: string, caption: string, settings: ButtonSettings) =>
    button(
      `btn${id}`,
      caption,
      { y: -28, width: 322, inset: 124, red: `red${id}`, ...settings },
      price(`node${id}`, { x: -91, width: 112 }),
    );
  return node(
    name,
    { ...place, width: 670, height: 140 },
    tickBox("btnTick", "跳过动画", { x: -58, y: 46, ground: "ink" }),
    draw("Common", once, { x: -174, kind: "jade" }),
    draw("Advance", often, { x: 174, label: "lblMulti" }),
  );
}

/** A jade button with the sign of a video and the plays that are left: bind it as `AdButton`. */
export function adButton(
  name: string,
  caption: string,
  { width = 232, height = 84, ...place }: NodeSettings & { height?: 84 | 76 | 72 | 64 } = {},
): NodeSpec {
  const made = button(
    name,
    caption,
    { ...place, width, height, kind: "jade", inset: 44 },
    image("video", "video", { x: 40 - width / 2 }),
    image(
      "plays",
      "strip_ink",
      { y: height / 2 + 8, width: 112, height: 30 },
      text("adLabel", "", { size: 22, bold: true, color: onInk.gain }),
    ),
    redDot("adRed", { x: width / 2 - 8, y: height / 2 - 6 }),
  );
  // The plays stand above the face, so the face is a node of its own and the whole gives way under the finger.
  const face = image("face", `button_jade_${height}`, { width, height });
  return node(name, made.settings, use(Button), use(AdButton), face, ...made.children);
}

const drawnCell = prefab(() =>
  node(
    "drawn",
    { width: 140, height: 168 },
    moving(image("rays", "rays_white", { y: 20, active: false }), turning(16)),
    itemCell("item", { y: 20 }),
  ),
);

/** Room for what a draw has brought, 176 high for each line of four: bind it as `DrawResult`. */
export function drawResult(name: string, settings: NodeSettings & Settings<DrawResult> = {}): NodeSpec {
  const [place, style] = split<Settings<DrawResult>>(settings);
  return node(
    name,
    { width: 620, height: 528, ...place },
    use(DrawResult, style),
    cellRack("cells", { cell: drawnCell }),
  );
}
