import { Edges } from "@/engine/components/Edges";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { Cloud } from "./Cloud";

// The picture on which the game begins. Launch screen and login share it: nothing jumps from one to the other.

/** A lone rider before the sun, and the name of the game. */
export function scenery(): NodeSpec[] {
  return [
    image("bg", "res/ui/background/login", { width: DESIGN_WIDTH, height: 1680 }),
    cloud("res/ui/scene/cloud_1", { y: 590, opacity: 70 }, 300),
    cloud("res/ui/scene/cloud_2", { y: 400, opacity: 110 }, 820),
    node(
      "emblem",
      { y: 470 },
      image("glow", "res/ui/scene/glow", { scaleX: 1.7, scaleY: 0.7, opacity: 130 }),
      title("name", "三国志略", { size: 138, outline: 12 }),
      image("wingLeft", "wing_left", { x: -150, y: -100, anchorX: 1 }),
      image("wingRight", "wing", { x: 150, y: -100, anchorX: 0 }),
      text("motto", "群雄逐鹿 问鼎中原", { y: -100, size: 30, serif: true, color: onInk.title, outline: 5 }),
    ),
  ];
}

function cloud(picture: string, place: NodeSettings, lead: number): NodeSpec {
  return node("cloud", place, use(Cloud, { lead }), image("picture", picture));
}

/** The foot of the picture: what happens now, how far it is, and what the law wants said. */
export function foot(isLoading: boolean, ...children: NodeSpec[]): NodeSpec {
  const corner = { y: -72, size: 22, color: onInk.minor };
  return node(
    "foot",
    { width: DESIGN_WIDTH, height: 200, y: 100 - DESIGN_HEIGHT / 2 },
    use(Edges, { bottom: 0 }),
    text("lblStatus", "", { y: 78, size: 26, outline: 5 }),
    text("lblPercent", "0/0", { x: 280, y: 64, anchorX: 1, size: 22, outline: 5, active: false }),
    progressBar("loadingBar", { y: 38, width: 560, height: 18, active: isLoading }),
    text("law", "抵制不良游戏 拒绝盗版游戏 注意自我保护 谨防受骗上当", {
      y: -2,
      size: 22,
      color: onInk.minor,
    }),
    text("law2", "适度游戏益脑 沉迷游戏伤身 合理安排时间 享受健康生活", {
      y: -34,
      size: 22,
      color: onInk.minor,
    }),
    text("lblVersion", "v1.0.0", { ...corner, x: -351, anchorX: 0 }),
    text("lblStep", "(S00)", { ...corner, x: 351, anchorX: 1 }),
    ...children,
  );
}
