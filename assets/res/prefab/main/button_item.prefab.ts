import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { node, prefab, use } from "@/engine/layout";
import { redDot, text } from "@/foundation/kit/basics";
import { overPicture } from "@/foundation/kit/controls";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ButtonItem } from "@/home/main/menu/ButtonItem";
import { tablePicture } from "./main_view/tablePicture";

/** An entry of the home screen's activity menu. */
export default prefab(() =>
  node(
    "button_item",
    { width: 104, height: 112, anchorY: 1 },
    use(ButtonItem),
    use(Button),
    tablePicture("img", "", { y: -40, width: 80, height: 80 }),
    node("activitySp", { y: -40, active: false }, use(SpineExtends, { skeleton: "res/ui/main/spine/menu" })),
    text("label", "", { y: -93, size: 23, bold: true, color: "#FFF7E4", outline: 5, fit: 104 }),
    node(
      "timeLabel",
      { y: -93, active: false },
      use(Label, { ...overPicture, fit: 104 }),
      use(CountdownLabel),
    ),
    redDot("red", { x: 30, y: -12 }),
  ),
);
