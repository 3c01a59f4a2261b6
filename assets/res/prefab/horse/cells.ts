import { Column } from "@/engine/components/Column";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { driven, image, pictureButton, quietDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { starRow } from "@/foundation/kit/marks";
import { cellRack } from "@/foundation/kit/rows";
import { HorseApplyItem } from "@/horses/cells/HorseApplyItem";
import { HorseAttr } from "@/horses/cells/HorseAttr";
import { HORSE_ART, HorseFigure } from "@/horses/cells/HorseFigure";
import { HorseFusionItem } from "@/horses/cells/HorseFusionItem";
import { HorseRender } from "@/horses/cells/HorseRender";
import { HorseSkillItem } from "@/horses/cells/HorseSkillItem";

// The small parts that the horses' screens share.

const CELL = { width: 116, height: 116 };
const OUTLINED = { bold: true, outline: 5 };

/** A horse's cell: bind it as `HorseRender`. */
export const horseCell = (name: string, place: NodeSettings = {}) =>
  node(
    name,
    { ...CELL, ...place },
    use(HorseRender),
    image("imgPlate", "", CELL),
    image("imgHead", "", { width: 80, height: 80 }),
    text("lblLevel", "", { x: 50, y: -30, anchorX: 1, size: 22, ...OUTLINED }),
    starRow("stars", { y: -52, size: 20, sockets: false }),
    image("imgChoose", "cell_taken", { ...CELL, active: false }),
    image("imgSel", "cell_ring", { tint: 0xff6a4a, active: false }),
    quietDot("red", { x: 50, y: 50 }),
  );

/** A horse's cell as the row of a list. */
export const horseCells = prefab(() => horseCell("horse_render"));

/** A passive skill's cell of this size: bind it as `HorseSkillItem`. */
export const skillCell = (name: string, size: number, ground: "ink" | "paper", place: NodeSettings = {}) =>
  node(
    name,
    { width: size, height: size, ...place },
    use(HorseSkillItem),
    image("imgEmpty", `cell_empty_${ground}`, { ...CELL, scale: size / 116 }),
    image("imgFrame", "", { ...CELL, scale: size / 116 }),
    image("imgSkill", "", { width: 0.66 * size, height: 0.66 * size }),
    text("lblSkillLv", "", { x: size / 2 - 4, y: 12 - size / 2, anchorX: 1, scale: 0.74, ...OUTLINED }),
  );

const padlock = (name: string, y: number) =>
  pictureButton(name, `${HORSE_ART}/sign_${name}`, { y, width: 40, height: 40, active: false });

/** The places of a horse's passive skills, side by side, for `showLockableSkills`. */
export function skillRack(name: string, size: number, place: NodeSettings = {}): NodeSpec {
  const cell = prefab(() =>
    node(
      "horse_fusion_item",
      { width: size, height: size },
      use(HorseFusionItem),
      padlock("lock", -size / 2 - 24),
      padlock("unlock", -size / 2 - 24),
      skillCell("skillItem", size, "ink"),
    ),
  );
  return cellRack(name, { cell, ...place }, use(Row, { gap: 8 }));
}

/** The places of a horse's passive skills without padlocks, for `showSkills`. */
export function plainSkillRack(size: number, ground: "ink" | "paper", place: NodeSettings): NodeSpec {
  const cell = prefab(() => skillCell("horse_skill_item", size, ground));
  return cellRack("listSkill", { cell, ...place }, use(Row, { gap: 6 }));
}

/** Attack and life, one below the other, for `showAttributes`. */
export function attributeRack(width: number, ground: "ink" | "paper", place: NodeSettings): NodeSpec {
  const onDark = ground === "ink";
  const colors = onDark ? onInk : onPaper;
  const size = onDark ? 25 : 22;
  const cell = prefab(() =>
    driven(
      image(
        "horse_attr",
        onDark ? "strip_light" : "",
        { width, height: onDark ? 38 : 28 },
        image("imgAttr", "", { x: 20 - width / 2, width: size + 4, height: size + 4 }),
        text("lblAttr", "", { x: 40 - width / 2, anchorX: 0, size, color: colors.minor }),
        text("lblValue", "", { x: width / 2 - 10, anchorX: 1, size, bold: true, color: colors.gain }),
      ),
      HorseAttr,
    ),
  );
  return cellRack("listAttr", { cell, ...place }, use(Column, { gap: 6 }));
}

/** A whole horse, 320 high at scale 1, standing on its place: bind it as `HorseFigure`. */
export const figure = (place: NodeSettings = {}) => node("iconHorse", place, use(HorseFigure));

/** A horse's name in its quality's colour, on dark ground. */
export const nameLabel = (place: NodeSettings, fit = 220) =>
  text("lblName", "", { size: 32, serif: true, outline: 5, fit, ...place });

/** Name, level and stars on the plate below a horse. */
export const namePlate = (y: number) =>
  image(
    "bgName",
    "wooden_sign",
    { y, width: 470, height: 58 },
    nameLabel({ x: -134 }, 166),
    text("lblLv", "", { x: 2, size: 26, bold: true, fit: 92 }),
    starRow("starNode", { x: 138 }),
  );

/** What a slot of the bag shows without a horse, for `HorseSlotItem`. */
export const vacancy = (size: { width: number; height: number }) => [
  image("bgEmpty", "well_paper", size),
  node(
    "nodeCost",
    {},
    image("imgIcon", "", { y: 18, width: 48, height: 48 }),
    text("lblPrice", "", { y: -26, size: 26, bold: true, color: onPaper.price }),
  ),
  image("imgLock", "cell_lock_paper"),
];

/** The row of a horse to mount or fuse: bind it as `HorseApplyItem`. */
export const candidateRow = (name: string, place: NodeSettings = {}) =>
  node(
    name,
    { width: 642, height: 140, ...place },
    use(HorseApplyItem),
    image("imgCard", "card", { width: 642, height: 140 }),
    node(
      "portrait",
      { x: -250, scale: 0.92 },
      image("imgPlate", "", CELL),
      image("imgQuality", "", CELL),
      image("iconHorse", "", { width: 80, height: 80 }),
      image("imgFightType", "", { x: -44, y: 44, width: 44, height: 44 }),
      image("imgChosen", "tick", { x: 40, y: -36, scale: 1.7, active: false }),
    ),
    image("ground", "wooden_sign", { x: -90, y: 36, width: 245, height: 56, scale: 0.8 }),
    nameLabel({ x: -90, y: 36, scale: 0.85 }, 212),
    text("lblLv", "", { x: -90, y: -2, size: 24, bold: true, color: onPaper.body }),
    // On paper the dark sockets would look like the lit stars.
    image("starGround", "strip_ink", { x: -90, y: -38, width: 176, height: 36 }),
    starRow("starNode", { x: -90, y: -38 }),
    plainSkillRack(68, "paper", { x: 162 }),
  );

/** A horse to mount or fuse, as the row of a list. */
export const candidateRows = prefab(() => candidateRow("horse_apply_item"));

/** A line of words on a dark band, over a painted head. */
export const caption = (name: string, words: string, { width = 300, ...place }: NodeSettings) =>
  image(
    "band",
    "strip_ink",
    { width, height: 44, ...place },
    text(name, words, { size: 26, bold: true, color: onInk.title }),
  );
