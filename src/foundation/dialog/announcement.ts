/*
 * Builds the node tree that FuncOpenTipsView drives: a dark backdrop with light and rays, a seal
 * with an icon over them, then the ribbon and two lines of text. It sets out places and sizes and
 * leaves the feature's own pictures and description empty.
 */
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { FuncOpenTipsView } from "./FuncOpenTipsView";

/** Layout of the announcement of a new feature: its place before turning rays, and below it what it brings. */
export function announcement(name: string): NodeSpec {
  // The backdrop comes first and the words last. "place" and "icon" have an empty picture, which
  // image() passes on as it is instead of adding the kit's path. "disc" and "icon" share x -196,
  // so the icon sits in the middle of the disc.
  return node(
    name,
    WHOLE,
    use(FuncOpenTipsView),
    everywhere(),
    node("btnNext", WHOLE, use(Button), everywhere()),
    image("night", "white", { width: 2000, height: 2800, tint: 0x0a1216 }),
    image("shade", "result_shade", { width: 2000, height: 2800, y: 110 }),
    image("light", "result_light", { y: 150, width: 800, height: 800 }),
    image("rays", "rays", { y: 150, width: 960, height: 960 }),
    image("band", "tip_band", { y: -130, width: DESIGN_WIDTH, height: 220 }),
    node(
      "seal",
      { y: 172 },
      image("glow", "glow", { width: 900, height: 420 }),
      image("place", "", { width: 646, height: 204 }),
      image("disc", "menu_disc", { x: -196, scale: 1.7 }),
      image("icon", "", { x: -196, width: 136, height: 136 }),
    ),
    image("ribbon", "ribbon", { y: -14 }, image("title", "res/ui/ribbon/新功能开启")),
    text("lblDesc", "", { y: -134, size: 28, color: onInk.body, fit: 640 }),
    text("lblHint", "点击继续", { y: -194, size: 22, color: onInk.minor }),
  );
}
