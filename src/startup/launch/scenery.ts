import { Cloth } from "@/engine/components/Cloth";
import { Edges } from "@/engine/components/Edges";
import { type NodeSettings, type NodeSpec, node, type Settings, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { Cloud } from "./Cloud";

// The picture on which the game begins. Launch screen and login share it: nothing jumps from one to the other.

const SCENE = "res/ui/scene";

/** A lone rider before the sun, and the name of the game. */
export function scenery(): NodeSpec[] {
  return [
    image("bg", "res/ui/background/login", { width: DESIGN_WIDTH, height: 1680 }),
    ...rider(),
    ...banners(),
    cloud("cloud_1", { y: 590, opacity: 70 }, 300),
    cloud("cloud_2", { y: 400, opacity: 110 }, 820),
    node(
      "emblem",
      { y: 470 },
      image("glow", `${SCENE}/glow`, { scaleX: 1.7, scaleY: 0.7, opacity: 130 }),
      title("name", "三国志略", { size: 138, outline: 12 }),
      image("wingLeft", "wing_left", { x: -150, y: -100, anchorX: 1 }),
      image("wingRight", "wing", { x: 150, y: -100, anchorX: 0 }),
      text("motto", "群雄逐鹿 问鼎中原", { y: -100, size: 30, serif: true, color: onInk.title, outline: 5 }),
    ),
  ];
}

/** The rider in the saddle; his cloak flies in the wind. */
const rider = (): NodeSpec[] => {
  const saddle = { x: 54, y: 15 };
  return [
    cloth("cloak", { ...saddle, anchorX: 60 / 240, anchorY: 1 - 190 / 184 }, { sway: 9 }),
    image("rider", `${SCENE}/rider`, { ...saddle, anchorX: 190 / 310, anchorY: 1 - 320 / 400 }),
  ];
};

/** The cloth of the flags at both sides. */
const banners = (): NodeSpec[] => [
  cloth("banner_han", { x: -305, y: -390, anchorX: 14 / 150, anchorY: 1 - 316 / 196 }, { sway: 10 }),
  cloth(
    "banner_zhao",
    { x: 315, y: -350, anchorX: 108 / 120, anchorY: 1 - 250 / 156 },
    { sway: 8, mirrored: true },
  ),
];

const cloth = (name: string, place: NodeSettings, settings: Settings<Cloth>): NodeSpec =>
  node(name, place, use(Cloth, { picture: `${SCENE}/${name}`, ...settings }));

function cloud(picture: string, place: NodeSettings, lead: number): NodeSpec {
  return node("cloud", place, use(Cloud, { lead }), image("picture", `${SCENE}/${picture}`));
}

/** The foot of the picture: what happens now, how far it is, and what the law wants said. */
export function foot(isLoading: boolean, ...children: NodeSpec[]): NodeSpec {
  const corner = { y: -72, size: 22, color: onInk.minor, outline: 5 };
  return node(
    "foot",
    { width: DESIGN_WIDTH, height: 200, y: 100 - DESIGN_HEIGHT / 2 },
    use(Edges, { bottom: 0 }),
    // What has gone wrong may take two lines, which grow upwards.
    text("lblStatus", "", { y: 60, anchorY: 0, size: 26, outline: 5, wrap: 680 }),
    text("lblPercent", "0/0", { y: 112, size: 22, outline: 5, active: false }),
    progressBar("loadingBar", { y: 38, width: 560, height: 18, active: isLoading }),
    text("law", "抵制不良游戏 拒绝盗版游戏 注意自我保护 谨防受骗上当", {
      y: -2,
      size: 22,
      color: onInk.minor,
      outline: 5,
    }),
    text("law2", "适度游戏益脑 沉迷游戏伤身 合理安排时间 享受健康生活", {
      y: -34,
      size: 22,
      color: onInk.minor,
      outline: 5,
    }),
    text("lblVersion", "v1.0.0", { ...corner, x: -351, anchorX: 0 }),
    text("lblStep", "(S00)", { ...corner, x: 351, anchorX: 1 }),
    ...children,
  );
}
