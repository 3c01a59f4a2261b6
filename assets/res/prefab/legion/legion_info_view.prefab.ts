/*
 * Builds the legion's home page as a camp whose buildings are buttons. The stage holds the command
 * tent, which leads to the contests, and the doors to the other activities. Below it the desk
 * shows the banner, name, level and experience beside the buttons for requests and management, and
 * the paper carries a scrolling notice. Pennants, lanterns, fire and sparks only decorate the
 * scene.
 */
import { Button } from "@/engine/components/Button";
import { Mask } from "@/engine/components/Mask";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import { glide, moving, swaying } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { LegionInfoView } from "@/legion/camp/LegionInfoView";
import { ART, banner, ICONS, labelledBar, unbroken, words } from "./pieces";
import { halo, landmark, sparks } from "./scenes";

/** A building and its name board are one target, which stands at x, y. */
function door(
  name: string,
  building: string,
  caption: string,
  x: number,
  y: number,
  red?: string,
  ...life: NodeSpec[]
) {
  // The target's middle is raised by 44 and the building lowered by 44 inside it, so the building
  // still stands at y: the bell at 68 has its node at 112. Extra nodes come between the building
  // and the board, so a fire burns in front of the one and behind the other. To pass them without
  // a red dot, give undefined for red, as the fireside does.
  return node(
    name,
    { x, y: y + 44, width: 170, height: 180 },
    use(Button),
    landmark(building, 0, -44),
    ...life,
    inkPanel(
      "plaque",
      { y: -68, width: 112, height: 52 },
      text("label", caption, { size: 28, serif: true, color: "#FFF3D2" }),
      ...(red ? [redDot(red, { x: 50, y: 22 })] : []),
    ),
  );
}

/**
 * The flame is anchored at its foot, so it flickers upwards. The stretch returns to 1 at 0.9, the
 * same time that is given to swaying, which keeps the two motions in step.
 */
const flicker = moving(image("flame", `${ART}/flame`, { y: -32, anchorY: 0 }), swaying(3, 0.9), {
  scaleY: [...glide(0, 0.45, 1, 1.12, "sineInOut"), [0.9, 1, "sineInOut"]],
});

/** Pennant and lantern at one side of the command tent. */
const tentSide = (side: 1 | -1) =>
  node(
    "side",
    { scaleX: side },
    moving(image("pennant", `${ART}/pennant`, { x: 182, y: 72, anchorX: 0, anchorY: 1 }), {
      scaleX: [...glide(0, 1.1, 1, 0.86, "sineInOut"), [2.2, 1, "sineInOut"]],
    }),
    moving(image("lantern", `${ART}/lantern`, { x: 118, y: 4, anchorY: 1 }), swaying(7, 2.8)),
  );

/**
 * Things are listed from back to front, from the tent's foot at 598 - 100 = 498 down to the bell
 * at 68, so nearer buildings cover farther ones. The halo comes before the fireside to glow behind
 * it. The tent's two sides are one layout, mirrored by a scaleX of -1.
 */
const camp = () => [
  node(
    "btnBattle",
    { y: 598, width: 340, height: 350 },
    use(Button),
    landmark("command_tent", 0, -100),
    tentSide(1),
    tentSide(-1),
    image(
      "plaque",
      "button_gold_76",
      { y: -134, width: 232, height: 76 },
      text("label", "军团竞赛", { size: 32, bold: true, color: "#4A2407" }),
      redDot("battleRed", { x: 108, y: 32 }),
    ),
  ),
  door("btnRank", "honour_roll", "排行", -275, 378),
  door("btnRedBag", "packet_tree", "红包", 273, 378, "packetRed"),
  halo(0, 310, 300),
  door("btnChat", "fireside", "聊天", 0, 268, undefined, flicker, sparks(0, 20, 40, 8)),
  door("btnMission", "notice_board", "任务", -237, 128, "missionRed"),
  door("btnShop", "stall", "商店", 233, 128, "shopRed"),
  door("btnSign", "bell", "签到", 0, 68, "signRed"),
];

/**
 * The button has the banner's place and size and follows it, so a tap anywhere on the banner hits
 * it. At y 20 the banner reaches 95, which is 25 above the desk's upper edge. The member count is
 * anchored at its right end at 143, where the bar of 344 also ends.
 */
const desk = () => [
  banner("imgBanner", 150, { x: -287, y: 20 }),
  node(
    "btnHead",
    { x: -287, y: 20, width: 150, height: 150 },
    use(Button),
    image("swap", `${ART}/swap`, { x: 52, y: -50 }),
  ),
  words("lblName", "", -199, 36, { size: 32, serif: true, color: onInk.title, fit: 340 }),
  words("lblLv", "", -199, -4, { size: 22, color: onInk.minor }),
  text("lblMembers", "", { x: 143, y: -4, anchorX: 1, size: 22 }),
  labelledBar("barExp", "lblExp", { x: -29, y: -40, width: 344, kind: "jade" }),
  menuButton("btnApply", `${ICONS}/icon_scroll`, "申请", { x: 209, red: "requestJoinRed" }),
  menuButton("btnManager", `${ICONS}/icon_seal`, "管理", { x: 313 }),
];

/**
 * Viewport, mask, content and line wrap share this size; if they differed, text could be cut off
 * at the side.
 */
const NOTICE = { width: 650, height: 72 };
/**
 * The content hangs by its top left corner from that of the mask, at -325 and 36, so a long notice
 * grows downwards and its start is seen first. Wrapping at the full width leaves nothing to scroll
 * sideways.
 */
const notice = () => [
  image("horn", `${ART}/horn`, { x: -331 }, redDot("noticeRed", { x: 18, y: 22 })),
  node(
    "notice",
    { x: 36, ...NOTICE },
    use(ScrollView),
    node(
      "view",
      NOTICE,
      use(Mask),
      node(
        "content",
        { ...NOTICE, x: -NOTICE.width / 2, y: NOTICE.height / 2, anchorX: 0, anchorY: 1 },
        words("lblNotice", "", 0, -2, {
          anchorY: 1,
          size: 24,
          color: onPaper.title,
          align: "left",
          spelling: unbroken,
          wrap: NOTICE.width,
        }),
      ),
    ),
  ),
];

/**
 * The paper is 100 high and the notice 72, which leaves 14 above and below it.
 */
export default prefab(() =>
  menuPage(
    LegionInfoView,
    "legion_info_view",
    stagedPage({
      stage: { picture: `${ART}/bg_legion_02`, children: camp() },
      desk: { height: 140, children: desk() },
      paper: { height: 100, children: notice() },
    }),
  ),
);
