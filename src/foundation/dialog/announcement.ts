import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { FuncOpenTipsView } from "./FuncOpenTipsView";

/** Layout of the announcement of a new feature: its sign before turning rays, and below it what it brings. */
export function announcement(name: string): NodeSpec {
  return node(
    name,
    WHOLE,
    use(FuncOpenTipsView),
    everywhere(),
    node("btnNext", WHOLE, use(Button), everywhere()),
    image("shade", "result_shade", { width: 2000, height: 2800, y: 200 }),
    image("light", "result_light", { y: 210, width: 700, height: 700 }),
    image("rays", "rays", { y: 210, width: 800, height: 800 }),
    image("band", "tip_band", { y: -40, width: DESIGN_WIDTH, height: 220 }),
    node(
      "seal",
      { y: 230 },
      image("glow", "glow", { width: 340, height: 340 }),
      image("disc", "menu_disc", { scale: 2.2 }),
      image("icon", "", { width: 176, height: 176 }),
    ),
    image("ribbon", "ribbon", { y: 76 }, image("title", "res/ui/ribbon/新功能开启")),
    text("lblDesc", "", { y: -44, size: 28, color: onInk.body, fit: 640 }),
    text("lblHint", "点击继续", { y: -104, size: 22, color: onInk.minor }),
  );
}
