/*
 * Supplies the parts that show a general on a stage, shared by the team page and the general
 * dialogs. `hero` starts hidden and stacks pedestal, lower effect, body or skeleton, and upper
 * effect, in that order. Body and skeleton share offset and scale, so either one stands on the
 * same spot. `scale` moves and sizes the stand and lifts the petals, but the force band and name
 * plate keep their size. `campMarks` sizes its lights with the gems: a gem of 21 gets a light at
 * 0.75.
 */
import { Particles } from "@/engine/components/Particles";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { EffectPlace } from "@/generals/cells/EffectPlace";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { CampMarks } from "@/generals/team/CampMarks";

/** Land that shows until a general has been chosen. */
export const FIRST_LAND = `${GENERAL_ART}/bg_hero_force02`;

/**
 * The source of the petals is 200 narrower than the stage, so they start 100 inside each side: 550
 * wide for a stage of 750, 478 for one of 678.
 */
const drift = (width: number, y: number) =>
  node(
    "drift",
    { y },
    use(Particles, {
      picture: `${GENERAL_ART}/petal`,
      count: 12,
      rate: 3,
      life: [2.5, 3.5],
      area: [width - 200, 300],
      angle: [235, 265],
      speed: [30, 50],
      spin: [-120, 120],
      scale: [1, 0.6],
      opacity: [255, 60],
    }),
  );

/** What a `GeneralFigure` binds on its stage; the force is written at the height `forceAt`. */
export const hero = (width: number, scale: number, forceAt: number): NodeSpec =>
  node(
    "hero",
    { active: false },
    node(
      "stand",
      { y: 150 * scale, scale },
      image("pedestal", "", { scale: 0.96 }),
      node("eftBelow", {}, use(EffectPlace)),
      image("body", "", { y: -8, anchorY: 0, scale: 1.1 }),
      node("spine", { y: -8, scale: 1.1 }, use(SpineExtends)),
      node("eftAbove", {}, use(EffectPlace)),
    ),
    drift(width, 480 * scale),
    image(
      "force",
      "tip_band",
      { y: forceAt, width: 340, height: 48 },
      image("icon", "common/atlas/item/icon_attack", { x: -84, width: 34, height: 34 }),
      text("lblForce", "", { x: -60, anchorX: 0, size: 34, bold: true, color: onInk.title, outline: 5 }),
    ),
    image(
      "namePlate",
      "",
      { y: 46, width: 308, height: 68 },
      image("imgFight", "", { x: -96, width: 42, height: 42 }),
      title("lblGeneral", "", { x: 18, size: 38, fit: 170 }),
    ),
  );

/** Four gems of a camp, side by side: bind them as `CampMarks`. */
export const campMarks = (place: NodeSettings, size: number): NodeSpec =>
  node(
    "campMarks",
    { ...place, width: 4 * size, height: size },
    use(CampMarks),
    use(Row),
    ...[1, 2, 3, 4].map((i) =>
      image(
        `mark${i}`,
        "",
        { width: size, height: size },
        node("light", { scale: size / 28 }, use(EffectPlace)),
      ),
    ),
  );
