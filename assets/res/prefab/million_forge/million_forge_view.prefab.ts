/*
 * Lays out an activity page in three bands: a stage with a smith beside a pulsing glow, a desk
 * with two figures and two buttons, and a paper with a scrolling list of missions. menuPage binds
 * the whole to MillionForgeView, while thresholdRow builds the list's rows around
 * WeeklyActMissionItem.
 */
import { artOf } from "@/activities/common/acts";
import { WeeklyActMissionItem } from "@/activities/common/WeeklyActMissionItem";
import { ofMissions, PAGE_ROW } from "@/activities/layouts/pages";
import { actor, glints, headline, rankDoors } from "@/activities/layouts/places";
import { MillionForgeView } from "@/activities/millionForge/MillionForgeView";
import { prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { price } from "@/foundation/kit/controls";
import { scrollList } from "@/foundation/kit/lists";
import { breathing, moving } from "@/foundation/kit/motion";
import { thresholdRow } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";

/**
 * The caption ends at x and the number starts 12 further right, so either can change length
 * without touching the other: for x = -150 the number begins at -138. The result is an array,
 * hence the spread where it is used, and the caption is named after the number, as in
 * lblDoubleName.
 */
const fact = (name: string, words: string, x: number, color: string) => [
  text(`${name}Name`, words, { x, y: 50, anchorX: 1, size: 26, color: onInk.minor }),
  text(name, "", { x: x + 12, y: 50, anchorX: 0, size: 32, bold: true, color, fit: 140 }),
];

/**
 * The buttons at ±174 are 322 wide and leave 26 between them. The price covers -147 to -35 inside
 * btnUse, so its place and the button's inset have to be changed together. PAGE_ROW sets the width
 * of both the list and its rows, which must agree.
 */
export default prefab(() =>
  menuPage(
    MillionForgeView,
    "million_forge_view",
    stagedPage({
      stage: {
        picture: artOf("million_forge", "stage"),
        children: [
          moving(
            image("light", "glow", { x: 70, y: 150, width: 380, height: 380, tint: 0xff9a4a }),
            breathing,
          ),
          actor("smith", "million_forge", { x: -200, y: 24, scale: 0.8 }),
          glints(200, 60, { x: 70, y: 190 }, "#FF8A2E"),
          headline("million_forge", { scale: 0.8 }),
          rankDoors(92),
        ],
      },
      desk: {
        height: 170,
        children: [
          ...fact("lblDouble", "双倍积分剩余", -150, onInk.gain),
          ...fact("lblScore", "我的积分", 170, onInk.title),
          button(
            "btnUse",
            "积分翻倍",
            { x: -174, y: -26, width: 322, kind: "jade", inset: 124, red: "redUse" },
            price("cost", { x: -91, width: 112 }),
          ),
          button("btnForge", "前往打造", { x: 174, y: -26, width: 322 }),
        ],
      },
      paper: {
        height: 400,
        children: [
          ofMissions(
            scrollList("list", {
              width: PAGE_ROW,
              height: 376,
              lineGap: 10,
              tmpPrefab: thresholdRow(WeeklyActMissionItem, PAGE_ROW),
            }),
          ),
        ],
      },
    }),
  ),
);
