import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { Row } from "@/engine/components/Row";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { BoxLabelItem } from "@/forge/BoxLabelItem";
import { BoxMaVsView } from "@/forge/BoxMaVsView";
import { BoxVsSide } from "@/forge/BoxVsSide";
import { boxItem } from "@/forge/cells/layouts";
import { button, image, KIT, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupFrame } from "@/foundation/kit/frames";
import { badge, messagePanel } from "@/foundation/kit/panels";

const whole = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
const everywhere = () => use(Edges, { left: 0, right: 0, top: 0, bottom: 0 });

const line = (name: string, place: NodeSettings): NodeSpec =>
  node(
    name,
    { anchorX: 0, height: 36, ...place },
    use(BoxLabelItem),
    use(Row, { gap: 8, hug: true }),
    text("aName", "", { size: 24, color: onInk.minor }),
    text("aNum", "", { size: 26, bold: true }),
    image("arraw", "up", { width: 24, height: 24 }),
  );

const side = (name: string, y: number, mark: NodeSpec): NodeSpec => {
  const panel = messagePanel(
    name,
    { y, width: 642, height: 168 },
    boxItem("boxItem", { x: -240 }),
    text("itemName", "", { x: -160, y: 46, anchorX: 0, size: 30, bold: true, fit: 330 }),
    line("force", { x: -160, y: 0 }),
    line("attack", { x: -160, y: -44 }),
    line("hp", { x: 70, y: -44 }),
    mark,
  );
  return { ...panel, components: [...panel.components, use(BoxVsSide)] };
};

/** The equipped magical above, the forged one below it, and what to do with that. */
export default prefab(() =>
  node(
    "box_ma_vs_view",
    whole,
    use(BoxMaVsView),
    node(
      "content",
      whole,
      everywhere(),
      node("shade", whole, use(Sprite, { picture: `${KIT}/veil` }), everywhere()),
      node("touchNode", whole, use(Button), everywhere()),
      popupFrame("bg", "神兵", { height: 640 }),
      side("selfNode", 118, badge("worn", "当前", { x: 236, y: 56 })),
      node(
        "nothingWorn",
        { y: 118 },
        image("ground", "panel_message", { width: 642, height: 168 }),
        text("hint", "尚未装备此类神兵", { size: 28, color: onInk.minor }),
      ),
      side("newNode", -66, badge("new", "新", { kind: "jade", x: 252, y: 56 })),
      node(
        "buttons",
        { y: -228, height: 84 },
        use(Row, { gap: 60 }),
        button("btnOut", "出售", { kind: "jade", width: 232 }),
        button("btnChange", "装备", { width: 232 }),
      ),
    ),
  ),
);
