/*
 * Builds the panel shown after a fight by filling the shared scroll from `resultParts` with this
 * screen's own sections. Generals, boss damage, crusade and duel go above the rewards, and the
 * advice goes below them. The sections carry no `active` setting here, so choosing those that suit
 * a fight is left to the components. The panel itself starts hidden and, at 2000 by 2800, its
 * input blocker reaches well past the scroll.
 */
import { BattleOverAvter } from "@/battle/result/BattleOverAvter";
import { BattleOverGeneralItem } from "@/battle/result/BattleOverGeneralItem";
import { BattleOverView } from "@/battle/result/BattleOverView";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { image, richText, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { price, progressBar } from "@/foundation/kit/controls";
import { cellRack } from "@/foundation/kit/rows";
import { fighterFace } from "./fighterFace";
import { LINE, resultButtons, resultScroll, shortcutCell } from "./resultParts";

/**
 * The face is raised by 17 to make room for the bar: it covers −37 to 71 in a cell that ends at
 * 72. Four cells with gaps of 28 take 532 of the 620 in a line; five would take 672.
 */
const generalInfoPrefab = prefab(() =>
  node(
    "general",
    { width: 112, height: 144 },
    use(BattleOverGeneralItem),
    fighterFace(108, 17),
    progressBar("barHp", { kind: "jade", y: -54, width: 112 }),
  ),
);

/**
 * The number is fitted to the full line, so a huge amount shrinks instead of running over the
 * scroll's sides.
 */
const bossDamage = () =>
  node(
    "bossLa",
    { width: LINE, height: 124 },
    text("lblTitle", "本次伤害", { y: 38, size: 26, color: onInk.minor }),
    title("attackNum", "", { y: -16, size: 60, fit: LINE }),
  );

/**
 * Returns two texts rather than a node, to be spread into the parent. `x` is the seam: the caption
 * ends there and the value starts 12 further right. For −160 the value runs from −148 to 2 at
 * most. Captions share the name `lblTitle`, so only the value's name tells two facts apart.
 */
const fact = (x: number, caption: string, name: string, color: string) => [
  text("lblTitle", caption, { x, y: -24, anchorX: 1, size: 26, color: onInk.minor }),
  text(name, "", { x: x + 12, y: -24, anchorX: 0, size: 30, bold: true, color, fit: 150 }),
];

/**
 * The lines for victory and defeat lie on the same spot and both start active, so the text is
 * readable only once one of them is hidden.
 */
const crusade = () =>
  node(
    "yizhuResult",
    { width: LINE, height: 104 },
    text("winLines", "讨伐成功，敌军已被击溃", { y: 24, size: 26, bold: true, color: onInk.title }),
    text("loseLine", "讨伐失败，敌军仍未退去", { y: 24, size: 26, bold: true, color: onInk.minor }),
    ...fact(-160, "获得积分", "lblGetScore", onInk.gain),
    ...fact(130, "造成伤害", "lblTotalHurt", onInk.price),
  );

/**
 * Both duellists use the same child names, so a lookup has to start from `avterMine` or
 * `avterTarget`.
 */
const duellist = (name: string, x: number) =>
  node(
    name,
    { x },
    use(BattleOverAvter),
    image("frame", "cell_5", { y: 40, width: 108, height: 108 }),
    image("imgHead", "", { y: 40, width: 88, height: 88 }),
    text("lblName", "", { y: -36, size: 26, bold: true, fit: 220 }),
    image("imgIcon", "ui/copy/atlas/practicing/btn_Practicing_challenge01", {
      x: -82,
      y: -76,
      width: 36,
      height: 36,
    }),
    richText("progress", "", { x: -58, y: -76, anchorX: 0, size: 26 }),
  );

/**
 * At ±180, names fitted into 220 end 70 from the middle, which leaves 140 for the versus sign.
 */
const duel = () =>
  node(
    "nodePvp",
    { width: LINE, height: 212 },
    duellist("avterMine", -180),
    image("versus", "battle/hud/versus", { y: 36 }),
    duellist("avterTarget", 180),
  );

/**
 * The rack is as high as a shortcut cell, 136, and at y −24 it ends at −92, just inside the
 * section's lower edge at −93.
 */
const advice = () =>
  node(
    "loseGo",
    { width: LINE, height: 186 },
    text("lblAdvice", "可通过以下途径提升战力", { y: 66, color: onInk.minor }),
    cellRack("goNode", { cell: shortcutCell, y: -24, width: LINE, height: 136 }, use(Row)),
  );

/** The result of a fought fight, hidden at first: bind it as `BattleOverView`. */
export const overPanel = (name: string) =>
  node(
    name,
    {},
    use(BattleOverView),
    node(
      "panel",
      { width: 2000, height: 2800, active: false },
      use(InputBlocker),
      resultScroll(
        [
          cellRack(
            "nodeGeneral",
            { cell: generalInfoPrefab, width: LINE, height: 158 },
            use(Row, { gap: 28 }),
          ),
          bossDamage(),
          crusade(),
          duel(),
        ],
        [advice()],
      ),
      resultButtons(
        price("nodeCost", { y: -72 }),
        text("nextTime", "", { y: -74, size: 26, color: "#FFF7E4", outline: 5 }),
      ),
    ),
  );
