/*
 * Lays out the trial page: a hero on a stage, a desk with a line of level steps and a panel of
 * facts, and two buttons in the footer. The steps are generated from CHAPTER_LEVELS, while the
 * facts are empty texts and a rack for TrialView to fill. The markers for a passed and a next
 * level start hidden, so a fresh layout shows plain numbered discs until they are switched on.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, richText, rulesButton, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { pageView } from "@/foundation/kit/frames";
import { counter, itemRack } from "@/foundation/kit/items";
import { breathing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { TrialView } from "@/pve/trial/TrialView";
import { CHAPTER_LEVELS } from "@/pve/trial/tactics";

/** A level of the chapter: a disc with its number, jade once passed, and cinnabar for the next one. */
const step = (i: number) =>
  node(
    "step",
    { x: 70 * i - 315 },
    image("disc", "menu_disc", { scale: 0.7 }),
    image("passed", "button_jade_72", { width: 72, height: 72, scale: 0.8, active: false }),
    node(
      "next",
      { active: false },
      moving(image("glow", "glow", { scale: 0.9 }), breathing),
      image("plate", "tab_plate", { width: 56, height: 56 }),
    ),
    text("number", `${i + 1}`, { bold: true, size: 26 }),
  );

/**
 * Steps are placed at 70 * i - 315, so indexes 0 to 9 run from -315 to 315 and are centred only
 * for ten levels; another count needs a new offset. They all bear the name "step", so they can be
 * told apart by order but not by name. In the facts panel the rack starts at 38 and the right edge
 * is at 359, so three cells of 96 take 288 of 321 and leave 33 for gaps.
 */
export default prefab(() =>
  pageView(
    TrialView,
    "trial_view",
    "兵法试炼",
    {
      background: "",
      header: [counter("resItem", { x: -278 }), rulesButton({ x: 327 })],
      footer: [
        button("btnReward", "奖励一览", { x: -160, width: 190, height: 76, kind: "jade" }),
        button("btnChallenge", "挑战", { x: 209, width: 300 }),
      ],
    },
    stagedPage({
      stage: {
        picture: "res/ui/trial/drill_ground",
        children: [
          node("hero", { y: 150 }, use(SpineExtends)),
          image(
            "plate",
            "name_plate",
            { y: 60, width: 340, height: 72 },
            title("lblLevel", "", { fit: 300 }),
          ),
        ],
      },
      desk: {
        height: 270,
        children: [
          node("steps", { y: 84 }, ...Array.from({ length: CHAPTER_LEVELS }, (_, i) => step(i))),
          inkPanel(
            "facts",
            { y: -42, width: 718, height: 156 },
            text("word", "敌军战力：", { x: -326, y: 28, anchorX: 0, size: 28, color: onInk.minor }),
            text("lblForce", "", { x: -186, y: 28, anchorX: 0, size: 28, bold: true, fit: 150 }),
            richText("lblTries", "", { x: -326, y: -28, anchorX: 0, size: 28, color: onInk.minor }),
            text("prize", "首通\n奖励", { x: -4, size: 26, color: onInk.title }),
            // Every fifth level brings three.
            itemRack("rewards", { x: 38, anchorX: 0, size: 96 }),
          ),
        ],
      },
    }),
  ),
);
