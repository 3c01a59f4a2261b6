/*
 * Builds the main page of the brawl. The stage carries the hero, the legion banner, the notices
 * and the menu buttons, while the desk carries the player's score, rank, match count and match
 * button. `strip` makes the dark bands of text that `stageThings` puts on the stage.
 */
import { prefab } from "@/engine/layout";
import { button, image, rulesButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import { pageView, withEdges } from "@/foundation/kit/frames";
import { glide, moving, swaying } from "@/foundation/kit/motion";
import { stagedPage } from "@/foundation/kit/stages";
import { LegionBrawlView } from "@/legion/brawl/hall/LegionBrawlView";
import { banner, fact, ICONS } from "../legion/pieces";
import { halo, landmark, sparks } from "../legion/scenes";
import { FORTRESS } from "./brawlPieces";

/**
 * The text is named `name` and its band gets the suffix `Strip`, so bind to the plain name for the
 * words. A band of 680 fits its text to 640, unless `style` brings its own `fit`, which wins.
 */
const strip = (name: string, y: number, width: number, style: Parameters<typeof text>[2]) =>
  image(`${name}Strip`, "strip_ink", { y, width, height: 44 }, text(name, "", { fit: width - 40, ...style }));

/**
 * The hero stands on its lower edge, so the stretch to 1.015 lifts the head by about 6 while the
 * feet stay put. It ends on scale 1, where it began, so a repeat has no jump. The first band runs
 * from 14 to 58 below the top, which leaves 6 before the next at 64.
 */
const stageThings = () => [
  sparks(0, 120, 750, 16),
  landmark("pole", -214, 110),
  moving(banner("imgBanner", 170, { x: -214, y: 500, anchorY: 1 }), swaying(2, 3)),
  halo(0, 280, 520),
  moving(image("imgHero", "", { y: 76, anchorY: 0, width: 454, height: 416 }), {
    scaleY: [...glide(0, 1.4, 1, 1.015, "sineInOut"), [2.8, 1, "sineInOut"]],
  }),
  withEdges(strip("lblTimes", 0, 680, {}), { top: 14 }),
  withEdges(strip("lblPhase", 0, 380, { size: 28, bold: true, color: onInk.gain }), { top: 64 }),
  menuButton("btnRank", `${ICONS}/icon_rank`, "排行", { x: 310, y: 400 }),
  menuButton("btnReward", `${ICONS}/icon_chest_gold`, "奖励", { x: 310, y: 280, red: "rewardRed" }),
  menuButton("btnExchange", `${ICONS}/icon_shop`, "兑换", { x: 310, y: 160, red: "shopRed" }),
  strip("lblHosts", 34, 700, { size: 22 }),
];

export default prefab(() =>
  pageView(
    LegionBrawlView,
    "legion_brawl_view",
    "军团乱斗",
    { background: FORTRESS, header: [rulesButton({ x: 325 })] },
    stagedPage({
      stage: { picture: FORTRESS, children: stageThings() },
      desk: {
        height: 260,
        children: [
          fact("lblScore", "我的积分：", -290, 82, onInk, 30),
          fact("lblRank", "我的排名：", 60, 82, onInk, 30),
          image(
            "nodeTili",
            "strip_light",
            { y: 18, width: 420, height: 40 },
            fact("lblTili", "匹配次数：", -186, 0),
            text("lblRecover", "", { x: 190, anchorX: 1, color: onInk.gain }),
          ),
          button("btnMatch", "匹配", { y: -62, width: 340, red: "matchRed" }),
        ],
      },
    }),
  ),
);
