/*
 * Builds the popup where a player buys a boost for the legion's challenge, with either of two
 * currencies. The popup stacks its parts itself, so those carry sizes but no positions, and the
 * order of the children decides the layout.
 */
import { node, prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { price } from "@/foundation/kit/controls";
import { inkPanel } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionBossBuffView } from "@/legion/boss/LegionBossBuffView";
import { ART, fact } from "./pieces";
import { halo, landmark } from "./scenes";

/**
 * The price has the same node name in both buttons, so it must be looked up below its own button.
 */
const cheer = (name: string, x: number, kind: "jade" | "gold") =>
  button(name, "鼓舞", { x, width: 290, kind, inset: 136 }, price("cost", { x: -67 }));

/**
 * Wrapping the buttons in one node makes them a single row for the stacking popup. At -155 and 155
 * with a width of 290 they fill the 600 exactly and leave 20 between them.
 */
export default prefab(() =>
  fittedPopup(
    LegionBossBuffView,
    "legion_boss_buff_view",
    "鼓舞",
    {
      head: {
        picture: `${ART}/bg_legion_01`,
        height: 250,
        children: [halo(0, 120, 360), landmark("war_drum", 0, 20)],
      },
    },
    text("motto", "鼓舞可提升全体成员的攻击和血量（仅在军团挑战中生效）", { size: 22, color: onPaper.body }),
    // Above the facts: below them they would lie under the finger that has opened this.
    node(
      "actions",
      { width: 600, height: 84 },
      cheer("btnCoin", -155, "jade"),
      cheer("btnMoney", 155, "gold"),
    ),
    inkPanel(
      "facts",
      { width: 600, height: 160 },
      fact("lblCheer", "鼓舞加成：", -150, 44, onInk, 26),
      fact("lblTime", "鼓舞时间：", -150, 0, onInk, 26),
      fact("lblLeft", "剩余次数：", -150, -44, onInk, 26),
    ),
  ),
);
