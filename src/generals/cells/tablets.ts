import { Button } from "@/engine/components/Button";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, redDot, text } from "@/foundation/kit/basics";
import { overPicture } from "@/foundation/kit/controls";
import { glide } from "@/foundation/kit/motion";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { GeneralItem } from "./GeneralItem";
import { GeneralNameItem } from "./GeneralNameItem";

/** Size of a general's tablet. */
export const TABLET = { width: 124, height: 200 };

/** Name and stars at the foot of a tablet: bind it as `GeneralNameItem`. */
export const generalName = (name: string, place: NodeSettings = {}): NodeSpec =>
  node(
    name,
    { ...place, ...TABLET },
    use(GeneralNameItem),
    image("board", "tablet_board_1", { y: -75, width: TABLET.width, height: 50 }),
    text("lblName", "", { y: -75, size: 27, serif: true, outline: 4, fit: TABLET.width - 12 }),
    node(
      "stars",
      { y: -46, width: TABLET.width, height: 18 },
      use(Row, { gap: 2 }),
      ...[1, 2, 3, 4, 5].map((i) => image(`star${i}`, "star_white", { width: 18, height: 18 })),
    ),
  );

/** The force that a general has gained, rising from its tablet. */
const gain = node(
  "levelUp",
  { active: false },
  use(Triumph),
  use(ClipAnimation, { tracks: [{ y: glide(0, 1.2, 0, 70), opacity: glide(0.8, 1.2, 255, 0) }] }),
  text("lblGain", "", { ...overPicture, size: 28, fit: TABLET.width + 8 }),
);

/** A general's tablet, as the row of a list: `GeneralItem`. */
export const generalTablet = prefab(() =>
  node(
    "general_item",
    TABLET,
    use(GeneralItem),
    node(
      "btnCard",
      TABLET,
      use(Button),
      image("tablet", "tablet_1", TABLET),
      image("empty", "cell_empty_general", { y: 14, width: 84, height: 84, active: false }),
      image("bust", "", { width: TABLET.width, height: 156, y: 22 }),
      image("typeFight", "class_1", { x: -45, y: 64 }),
      generalName("plate", { active: false }),
      redDot("red", { x: 58, y: 88 }),
      gain,
    ),
  ),
);
