import type { ComponentClass } from "@/engine/Component";
import { type NodeSpec, node } from "@/engine/layout";
import { image, pictureButton, richText } from "@/foundation/kit/basics";
import { PAGE_FOOTER, popupView, withEdges } from "@/foundation/kit/frames";
import { breathing, glide, moving } from "@/foundation/kit/motion";
import { card, messagePanel } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import type { HorseSheetView } from "@/horses/details/HorseSheetView";
import { attributeRack, caption, figure, namePlate, skillRack } from "./cells";

// What the screens of one whole horse share.

/** The pasture with the stone, whose middle lies 100 above its foot. */
export const PASTURE = `${HORSE_ART}/pasture`;

/** Path of a sign on a round button. */
export const sign = (name: string) => `${HORSE_ART}/sign_${name}`;

/** A cloud that drifts to and fro. */
export const cloud = (x: number, y: number, by: number) =>
  moving(image("cloud", `${HORSE_ART}/cloud`, { x, y, opacity: 200 }), {
    x: [...glide(0, 14, x, x + by, "sineInOut"), [28, x, "sineInOut"]],
  });

/** A horse on the stone in its light, with its plate. */
export const onStone = (scale: number, y = 96) => [
  moving(
    image("glow", "glow", { y: y + 170 * scale, width: 480 * scale, height: 480 * scale, tint: 0xffd9a0 }),
    breathing,
  ),
  figure({ y, scale }),
  namePlate(32),
];

/** The outline of a horse where there is none. */
export const noHorse = (scale: number) => [
  image("shadow", `${HORSE_ART}/shadow`, { y: 82, anchorY: 0, scale }),
  caption("lblNone", "暂未上阵坐骑", { y: 32 }),
];

/**
 * The two faces of a slot, "nodeHave" and "nodeEmpty". They lie over a staged page, and count from the lower edge of
 * its stage, which is so far above the footer.
 */
export const faces = (stageFoot: number, have: NodeSpec[], empty: NodeSpec[]) =>
  [node("nodeHave", {}, ...have), node("nodeEmpty", { active: false }, ...empty)].map((face) =>
    withEdges(face, { bottom: PAGE_FOOTER + stageFoot }),
  );

/** What stands in the place of the level-up button at the highest level. */
export const gradeMax = (y: number) => node("lblGradeMax", { y }, caption("lblFull", "已达最高等级", {}));

/** The dialog about one horse, with more at its foot. */
export function horseSheet(view: ComponentClass<HorseSheetView>, name: string, ...foot: NodeSpec[]) {
  const height = foot.length ? 1040 : 920;
  const top = (y: number) => height / 2 - y;
  return popupView(
    view,
    name,
    "坐骑详情",
    { height },
    paintedHead({ picture: PASTURE, height: 430 }, ...onStone(0.95, 88)),
    messagePanel(
      "facts",
      { y: top(630), width: 650, height: 168 },
      attributeRack(214, "ink", { x: -202 }),
      skillRack("listSkill", 76, { x: 82, y: foot.length ? 22 : 0 }),
      pictureButton("btnTips3", "rules", { x: 284, y: foot.length ? 22 : 0, width: 52, height: 52 }),
    ),
    card(
      "skill",
      { y: top(800), width: 650, height: 140 },
      richText("lblDesc", "", { x: -303, anchorX: 0, align: "left", size: 26, wrap: 540 }),
      pictureButton("btnTips2", "rules", { x: 284, width: 52, height: 52 }),
    ),
    ...foot.map((one) => withEdges(one, { bottom: 50 })),
  );
}
