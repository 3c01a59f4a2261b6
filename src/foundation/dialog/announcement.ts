import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, text, title } from "@/foundation/kit/basics";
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
    node(
      "rays",
      { y: 210 },
      ...[0, 45, 90, 135].map((angle) =>
        image(`ray${angle}`, "glow", { angle, width: 560, height: 90, opacity: 110 }),
      ),
    ),
    image("band", "tip_band", { y: 10, width: DESIGN_WIDTH, height: 260 }),
    node(
      "seal",
      { y: 210 },
      image("glow", "glow", { width: 340, height: 340 }),
      image("disc", "menu_disc", { scale: 2.2 }),
      image("icon", "", { width: 176, height: 176 }),
    ),
    title("title", "新功能开启", { y: 64, size: 44 }),
    text("lblDesc", "", { y: -20, size: 28, color: onInk.body, fit: 640 }),
    text("lblHint", "点击继续", { y: -80, size: 22, color: onInk.minor }),
  );
}
