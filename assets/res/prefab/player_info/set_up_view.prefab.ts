/*
 * Builds the settings popup for SetUpView: three switch rows, two agreement buttons and a line of
 * credits on a 640 by 640 page with a painted head. The rows come from one helper, which gives the
 * passed name to the switch and the same name with "Row" added to the card around it.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, KIT, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { card } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { SetUpView } from "@/home/player/views/SetUpView";

/**
 * Shared by the switch and its off mark, so the grey picture covers the jade one to the edge. At x
 * 206 the switch ends at 266, which is 24 short of the card's edge at 290.
 */
const SWITCH = { width: 120, height: 64 };
/**
 * One lettering for both states, so that the words differ in text and outline colour but not in
 * size or weight.
 */
const letters = { size: 28, bold: true, outline: 5 } as const;

/** A setting and its switch, on which the off mark lies while the setting is off. */
const setting = (name: string, caption: string, y: number): NodeSpec =>
  card(
    `${name}Row`,
    { y, width: 580, height: 96 },
    text("caption", caption, { x: -260, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
    node(
      name,
      { x: 206, ...SWITCH },
      use(Sprite, { picture: `${KIT}/button_jade_64` }),
      use(Label, { ...letters, text: "开", outlineColor: "#123330" }),
      use(Button),
      image("off", "button_grey_64", SWITCH, text("label", "关", { ...letters, outlineColor: "#4B4F4E" })),
    ),
  );

/**
 * The rows are 96 high and 106 apart (160, 54, -52), which leaves 10 between cards; a fourth row
 * at that step would run into the agreement buttons at -171.
 */
export default prefab(() =>
  headedPopup(
    SetUpView,
    "set_up_view",
    "设 置",
    { width: 640, height: 640, head: { picture: "res/ui/head/lake", height: 170 } },
    setting("btnMusic", "音乐", 160),
    setting("btnSound", "音效", 54),
    setting("btnPower", "低能耗模式", -52),
    button("btnUser", "用户协议", { x: -132, y: -171, height: 76, kind: "jade" }),
    button("btnConceal", "隐私协议", { x: 132, y: -171, height: 76, kind: "jade" }),
    text("credits", "图标：Lorc、Delapouite 等，game-icons.net，CC BY 3.0", {
      y: -256,
      size: 22,
      color: onPaper.minor,
      fit: 580,
    }),
  ),
);
