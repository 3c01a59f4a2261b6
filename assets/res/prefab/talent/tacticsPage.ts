/*
 * Builds the page of tactics for four fight types: on the stage a row of standards, one slot per
 * type, and on the paper one line per type with a sign button and a sideways list of tactics.
 * `TYPES` drives all of these, and an entry's index gives the number in the names of slots, lines,
 * lists and pictures. Standards and lists both use `warItem`, lettered for cloth or for paper.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { ART, glints } from "@/equipment/draws/layouts";
import { WarMagicView } from "@/equipment/tactics/WarMagicView";
import { image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { sideMenu } from "@/foundation/kit/controls";
import { scrollList } from "@/foundation/kit/lists";
import { bobbing, moving } from "@/foundation/kit/motion";
import { card } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { pagesCounter, warItem } from "./tacticPieces";

/**
 * The order is binding: entry 0 becomes `slot1`, `line1`, `list1`, `lblSuit1` and the pictures
 * `standard_1` and `class_1`. Swapping two entries would pair a button with another type's sign.
 */
const TYPES = [
  ["btnShield", "盾将战法"],
  ["btnSword", "剑将战法"],
  ["btnBow", "弓将战法"],
  ["btnFan", "扇将战法"],
];

/**
 * Lines sit at 247, 81, -85 and -251. The step of 166 leaves 6 between cards 160 high. The suit
 * labels use it too, so that they move with their lines.
 */
const lineY = (i: number) => 247 - 166 * i;

/** A fight type's slot: a standard that stirs in the wind. */
const standard = (i: number) =>
  node(
    `slot${i + 1}`,
    { x: 172 * i - 258, y: 160, width: 150, height: 230 },
    use(Button),
    moving(
      image("cloth", `${ART}/standard_${i + 1}`, { y: 6, width: 160, height: 260 }),
      bobbing(5, 3, 2.4 + 0.3 * i),
    ),
    warItem("warItem", { y: -2 }, true),
    node(
      "noLabel",
      {},
      image("well", "cell_empty_ink", { y: 12, width: 102, height: 102 }, image("plus", "plus_large")),
      text("label", "点击上阵", { y: -57, size: 23, bold: true, color: "#FFF3D2", outline: 5 }),
    ),
  );

/**
 * Without a place or the cloth flag, the cell keeps its own 110 by 148 and gets dark letters for
 * paper. Five of them take 3 + 5 * 110 + 4 * 3 = 565 of a list's 568.
 */
const cell = prefab(() => warItem("war_item"));

/**
 * The button is the whole sign with its plate, not the plate alone. The value beside the word on
 * the plate is not in here: it is `lblSuit` in the separate `lbl` node, placed at the plate's
 * height, `lineY(i) - 42`. Moving the plate means moving those labels too.
 */
const line = ([name, caption]: string[], i: number) =>
  card(
    `line${i + 1}`,
    { y: lineY(i), width: 726, height: 160 },
    node(
      name,
      { x: -286, width: 136, height: 148 },
      use(Button),
      image("sign", `class_${i + 1}`, { y: 44, width: 46, height: 46 }),
      text("label", caption, { y: 2, size: 28, serif: true, color: onPaper.title }),
      image(
        "plate",
        "wooden_sign",
        { y: -42, width: 126, height: 44 },
        text("suit", "套装", { x: -20, size: 22, color: onInk.title }),
      ),
    ),
    scrollList(`list${i + 1}`, {
      x: 68,
      width: 568,
      height: 152,
      horizontal: true,
      columnGap: 3,
      leftGap: 3,
      tmpPrefab: cell,
    }),
  );

/** The hub's page of tactics. */
export const tacticsPage = () =>
  menuPage(
    WarMagicView,
    "war_magic_view",
    stagedPage({
      stage: {
        picture: `${ART}/parade`,
        children: [glints(0, 60, 700), node("equipNode", {}, ...TYPES.map((_, i) => standard(i)))],
      },
      paper: {
        height: 680,
        children: [
          ...TYPES.map(line),
          node(
            "lbl",
            {},
            ...TYPES.map((_, i) =>
              text(`lblSuit${i + 1}`, "", {
                x: -254,
                y: lineY(i) - 42,
                size: 26,
                bold: true,
                color: onInk.gain,
              }),
            ),
          ),
        ],
      },
    }),
    sideMenu("btnCollect", "bonds", "羁绊", "right", 0, "collectRed"),
    pagesCounter("res0"),
  );
