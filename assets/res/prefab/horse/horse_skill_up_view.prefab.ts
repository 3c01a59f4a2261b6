/*
 * Lays out a dialog that compares a horse's skill before and after a level-up. A column stacks the
 * horse, its name, the old level and description, an arrow and the new ones, and hugs that
 * content. The text labels start empty and are left for HorseSkillUpView to fill.
 */
import { Column } from "@/engine/components/Column";
import { Edges } from "@/engine/components/Edges";
import { node, prefab, use } from "@/engine/layout";
import { image, richText, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { windowView } from "@/foundation/kit/windows";
import { HorseSkillUpView } from "@/horses/details/HorseSkillUpView";
import { horseCell, nameLabel } from "./cells";

const level = (name: string, color: string) => text(name, "", { size: 30, bold: true, color });
/**
 * Lines wrap at 560, which leaves 20 on either side of the 600 wide content if the label is
 * centred.
 */
const words = (name: string) => richText(name, "", { size: 26, wrap: 560 });

/**
 * The order of the children is their order down the column. The arrow is turned inside a 40 by 40
 * node, so the turn does not touch the node that the column places.
 */
export default prefab(() =>
  windowView(
    HorseSkillUpView,
    "horse_skill_up_view",
    { height: 600, crest: "levelUp", title: "技能升级" },
    node(
      "nodeContent",
      { width: 600 },
      use(Column, { gap: 10, hug: true }),
      use(Edges, { top: 100 }),
      horseCell("horseItem"),
      nameLabel({}),
      level("lblPreLv", onInk.title),
      words("lblPreDesc"),
      node("imgArrow", { width: 40, height: 40 }, image("arrow", "arrow_gain", { angle: -90 })),
      level("lblNowLv", onInk.gain),
      words("lblNowDesc"),
    ),
  ),
);
