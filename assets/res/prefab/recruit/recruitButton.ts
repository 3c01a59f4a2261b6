import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { button, image, richText, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { RecruitBtn } from "@/generals/recruit/RecruitBtn";

const WIDTH = 340;
const TAG = 112;

/** The button of a draw with the line below it: bind it as `RecruitBtn`. */
export function recruitButton(
  name: string,
  kind: "gold" | "jade",
  place: Pick<NodeSettings, "x" | "y">,
): NodeSpec {
  const made = button(
    name,
    "",
    { ...place, width: WIDTH, kind, inset: TAG + 12, red: "red" },
    image(
      "tag",
      "price_tag",
      { x: 14 + (TAG - WIDTH) / 2, width: TAG, height: 40 },
      node(
        "nodeCost",
        {},
        image("icon", "", { x: -32, width: 34, height: 34 }),
        text("lblPrice", "", { x: 16, size: 26, bold: true }),
      ),
      text("lblFree", "免费", { size: 26, bold: true, color: onInk.gain, active: false }),
    ),
  );
  // The face is a child, so that the line below it does not count as its caption.
  const [face, press] = made.components;
  return node(
    name,
    made.settings,
    use(RecruitBtn),
    { ...press, settings: {} },
    node("face", { width: WIDTH, height: 84 }, face, ...made.children),
    richText("lblDesc", "", { y: -64, size: 24 }),
  );
}
