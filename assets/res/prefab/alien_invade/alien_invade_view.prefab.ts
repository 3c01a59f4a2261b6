/*
 * Lays out the main popup of the invasion: the burning stage with the boss on top, then a band
 * with a tip, a card of boxes, the line about times and a row of three buttons. The stage is put
 * together by its own helpers, and the two round buttons share one builder that differs only in
 * name, picture, caption and x.
 */
import { Button } from "@/engine/components/Button";
import { Particles } from "@/engine/components/Particles";
import { node, prefab, use } from "@/engine/layout";
import { button, image, KIT, richText, rulesButton, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemRack } from "@/foundation/kit/items";
import { bobbing, moving } from "@/foundation/kit/motion";
import { card } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { AlienInvadeView } from "@/pve/invasion/AlienInvadeView";

const art = (name: string) => `res/ui/alien_invade/${name}`;

/**
 * The angles keep within ten degrees of 90 and the speeds differ, so the sparks spread without
 * forming a front. The scale falls from 0.14 to 0.04.
 */
const sparks = () =>
  node(
    "sparks",
    { y: -320 },
    use(Particles, {
      picture: `${KIT}/glow`,
      rate: 7,
      life: [2.5, 4],
      area: [660, 40],
      angle: [80, 100],
      speed: [70, 160],
      scale: [0.14, 0.04],
      colors: ["#FFE9A0", "#FF7A2A"],
    }),
  );

/**
 * Sparks, boss and fires are listed from back to front, so their order matters. The name plate
 * hangs by its top edge at 746, which is 20 below the stage's height of 766. Its title wraps at 40
 * with letters of size 34, so two Chinese characters (68) never share a line and the name runs
 * downwards.
 */
const burningStage = () =>
  paintedHead(
    {
      picture: art("sky"),
      height: 766,
      inside: [
        sparks(),
        moving(image("imgBoss", "", { width: 680, height: 780, scale: 0.96 }), bobbing(-8, 8, 3.2)),
        image("fires", art("fires"), { y: -263 }),
      ],
    },
    image(
      "namePlate",
      art("name_plate"),
      { x: -286, y: 746, anchorY: 1, width: 76, height: 243 },
      title("lblName", "", { y: -72, anchorY: 1, size: 34, outline: 3, wrap: 40 }),
    ),
    rulesButton({ x: 290, y: 716 }),
  );

/** A round button on paper. */
const paperButton = (name: string, picture: string, caption: string, x: number) =>
  node(
    name,
    { x, y: -526, width: 104, height: 120 },
    use(Button),
    image("disc", "menu_disc", { y: 18 }),
    image("icon", `common/atlas/item/${picture}`, { y: 18, width: 46, height: 46 }),
    text("label", caption, { y: -42, bold: true, color: onPaper.title }),
  );

/**
 * The fight button covers x from -150 to 150, and the round ones, 104 wide at -247 and 247, begin
 * at 195 on either side. That leaves 45 free on each side of the fight button.
 */
export default prefab(() =>
  popupView(
    AlienInvadeView,
    "alien_invade_view",
    "蛮族入侵",
    { height: 1230 },
    burningStage(),
    image(
      "band",
      "desk",
      { y: -268, width: 678, height: 60 },
      richText("lblTip", "", { size: 26, bold: true, color: "#F2EBBD" }),
    ),
    card(
      "box",
      { y: -378, width: 638, height: 124 },
      image("chest", `res/${UrlConfig.PASS_ATLAS}/chest`, { x: -250, scale: 1.25 }),
      image("arrow", "arrow", { x: -172, scale: 0.8 }),
      itemRack("boxes", { x: 82, size: 98 }),
    ),
    richText("lblTimes", "", { y: -470, size: 26, bold: true }),
    button("btnFight", "挑战", { y: -538, width: 300, red: "fightRed" }),
    paperButton("btnRank", "icon_rank", "排行", -247),
    paperButton("btnReward", "icon_reward", "奖励", 247),
  ),
);
