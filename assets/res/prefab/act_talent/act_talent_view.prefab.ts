/*
 * Lays out the prayer draw. On the stage a cup of lots stands before turning rays, with ten
 * rewards around it: two limited ones on top and eight ordinary ones in two rows. The desk below
 * holds the score and a track of reward boxes. Rays, glints and the empty nodeEft take their
 * height from CUP, so moving the cup moves them too; the rewards have fixed places.
 */
import { drawPage } from "@/activities/layouts/pages";
import { glints } from "@/activities/layouts/places";
import { ActTalenRewardBox } from "@/activities/prayer/ActTalenRewardBox";
import { ActTalentReward } from "@/activities/prayer/ActTalentReward";
import { ActTalentSpReward } from "@/activities/prayer/ActTalentSpReward";
import { ActTalentView } from "@/activities/prayer/ActTalentView";
import { Button } from "@/engine/components/Button";
import type { Key } from "@/engine/components/ClipAnimation";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { badge } from "@/foundation/kit/panels";
import { prizeBox, scoreTrack } from "@/foundation/kit/rows";

const ART = "res/ui/act/prayer";
/** Where the cup of lots stands on the stage. */
const CUP = { y: 318 };

/**
 * Starts inactive, so no reward is lit when the page opens. Limited tablets get one of 200,
 * ordinary ones of 152.
 */
const light = (size: number) => image("light", `${ART}/light`, { width: size, height: size, active: false });

/**
 * Index 0 becomes reward1 on the left at -232, index 1 reward2 on the right at 232.
 */
const limited = (i: number) =>
  node(
    `reward${i + 1}`,
    { x: i ? 232 : -232, y: 440 },
    use(ActTalentSpReward),
    image("tablet", `${ART}/tablet_limited`, { y: -8, width: 176, height: 224 }),
    itemCell("item", { y: 2 }),
    badge("limited", "限定", { x: -80, y: 62 }),
    text("lblName", "", { y: -84, size: 22, bold: true, color: "#FFF3D2", fit: 156 }),
    light(200),
  );

/**
 * Numbering goes on after the two limited rewards, so indexes 0 to 7 become reward3 to reward10.
 * Four stand in a row, centred on 0: index 5 is reward8, at x (1 - 1.5) × 164 = -82 in the lower
 * row.
 */
const ordinary = (i: number) =>
  node(
    `reward${i + 3}`,
    { x: ((i % 4) - 1.5) * 164, y: i < 4 ? 222 : 78 },
    use(ActTalentReward),
    image("tablet", `${ART}/tablet`, { y: 10, width: 136, height: 140 }),
    itemCell("item", { size: 88 }),
    light(152),
  );

/** To and fro, until the light comes to rest. */
const shake = [0, 14, -14, 16, -16, 14, -12, 8, 0].map((angle, i): Key => [i * 0.1, angle, "sineInOut"]);

/**
 * The shake track has no path, so it turns shakeEft itself, and btnTips1 swings with the cup it
 * covers.
 */
export default prefab(() =>
  drawPage(ActTalentView, "act_talent_view", {
    art: "prayer",
    verb: "祈福",
    chances: "奖励预览",
    onStage: [
      moving(image("rays", "rays", { y: CUP.y + 120, width: 420, height: 420 }), turning(40)),
      node(
        "shakeEft",
        CUP,
        use(ClipAnimation, { tracks: [{ angle: shake }] }),
        image("cup", `${ART}/cup`, { anchorY: 0, width: 200, height: 280 }),
        node("btnTips1", { anchorY: 0, width: 140, height: 240 }, use(Button)),
      ),
      glints(260, 160, { y: CUP.y + 160 }),
      node("nodeReward", {}, ...[0, 1].map(limited), ...Array.from({ length: 8 }, (_, i) => ordinary(i))),
      node("nodeEft", { y: CUP.y + 140 }),
    ],
    onDesk: [
      itemCell("iconScore", { x: -322, y: 96, size: 68 }),
      text("lblScore", "", { x: -322, y: 44, size: 22, bold: true, color: onInk.title, fit: 100 }),
      scoreTrack("track", { x: 22, y: 96, width: 590, box: prizeBox(ActTalenRewardBox) }),
      text("lblTips", "", { y: 10, size: 22, color: onInk.minor }),
    ],
  }),
);
