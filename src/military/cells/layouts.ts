import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { button, image, quietDot, text, title } from "@/foundation/kit/basics";
import { MilitaryPicture } from "./MilitaryPicture";
import { UpgradeControl } from "./UpgradeControl";

/** A tower is about 130 × 200 at scale 1, the base camp twice as wide: bind it as `MilitaryPicture`. */
export function militaryPicture(name: string, place: NodeSettings = {}): NodeSpec {
  return node(
    name,
    place,
    use(MilitaryPicture),
    image("spBasic", "", { sizeToPicture: true }),
    image("spBuilding", "", { sizeToPicture: true }),
  );
}

/** A price on a slip of paper above the button "btnUp": bind it as `UpgradeControl`. */
export function upgradeControl(name: string, place: NodeSettings = {}): NodeSpec {
  return node(
    name,
    place,
    use(UpgradeControl),
    node(
      "nodeUpgrade",
      {},
      image("slip", "input_box", { y: 46, width: 190, height: 44 }),
      node(
        "btnCost",
        { x: -62, y: 52, width: 64, height: 64 },
        use(Button),
        image("iconCost", "", { y: -6, width: 34, height: 34 }),
      ),
      text("lblCost", "", { x: 20, y: 46, size: 26, bold: true, fit: 124 }),
      button("btnUp", "升 级", { y: -22 }, quietDot("redUp", { x: 108, y: 36 })),
    ),
    image(
      "tagMax",
      "name_plate",
      { width: 200, height: 60, active: false },
      title("label", "已满级", { size: 32 }),
    ),
  );
}
