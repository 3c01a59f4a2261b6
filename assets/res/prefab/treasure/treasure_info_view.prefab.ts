/*
 * Lays out the popup for one treasure: its picture, name and stars in a painted head, then its
 * special attributes, then the upgrade button. Texts and several pictures start empty, and
 * TreasureInfoView is the component bound to fill them. The star plate and attribute lines come
 * from the shared pieces.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { glints } from "@/equipment/draws/layouts";
import { TreasureInfoView } from "@/equipment/treasures/TreasureInfoView";
import { button, image, pictureButton, text, title } from "@/foundation/kit/basics";
import { price } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { summit } from "@/foundation/kit/marks";
import { bobbing, moving } from "@/foundation/kit/motion";
import { card, section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { attrLines, stagePlate } from "./pieces";

/**
 * Keeps the touch area at 72 by 72 whatever the size of the picture inside, so a sign of 38 is as
 * easy to hit as one of 56.
 */
const signButton = (name: string, sign: string, x: number, y: number, size: number) =>
  node(name, { x, y, width: 72, height: 72 }, use(Button), image(sign, "", { width: size, height: size }));

/**
 * The picture's y of 226 is passed again to bobbing, so change both together. "btnUp" and "max"
 * share y -382 and would cover each other, so only one should be visible at a time. In "held", the
 * text may grow to 88, from -44 to 44, which keeps it clear of the plus button that starts at 69 -
 * 17 = 52.
 */
export default prefab(() =>
  popupView(
    TreasureInfoView,
    "treasure_info_view",
    "宝物详情",
    { height: 960 },
    paintedHead(
      { picture: "res/ui/treasure/atlas/treasure/bg_treasure_inner01", height: 440 },
      moving(image("imgTreasure", "", { y: 226, width: 220, height: 220 }), bobbing(226)),
      glints(0, 130, 260),
      title("lblName", "", { y: 396, fit: 400 }),
      signButton("btnType", "imgType", -268, 390, 56),
      stagePlate({ x: 256, y: 390 }),
      image(
        "held",
        "counter",
        { x: 234, y: 42, width: 180, height: 44 },
        signButton("btnIconRes", "imgFragment", -66, 0, 38),
        text("lblHeld", "", { bold: true, fit: 88 }),
        pictureButton("btnAdd", "plus", { x: 69, width: 34, height: 34 }),
      ),
    ),
    section("special", "特殊属性", { y: -100 }),
    card("attrs", { y: -220, width: 642, height: 170 }, attrLines("paper")),
    button(
      "btnUp",
      "",
      { y: -382, width: 340, red: "red" },
      price("cost", { x: -92, color: "#ffffff", shortColor: "#ff0000" }),
      image("imgAction", "", { x: 66, sizeToPicture: true }),
    ),
    summit("max", "已满阶", { y: -382 }),
  ),
);
