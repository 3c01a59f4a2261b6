// The nodes of the three kinds of fighters, without a component: whoever builds one adds the class that it needs.
import { Material } from "@/engine/components/Material";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { commonPicture } from "./pictures";
import { MATERIALS } from "./Shades";

const DISC = { width: 92, height: 92 };

const plain = (name: string, picture: string, settings: NodeSettings = {}) =>
  node(name, settings, use(Sprite, { picture: commonPicture(picture) }));

/** A picture that flashes and dissolves. */
const shaded = (
  name: string,
  picture = "",
  settings: NodeSettings = {},
  ...more: Parameters<typeof node>[2][]
) => node(name, settings, use(Sprite, { picture }), use(Material, { slots: MATERIALS }), ...more);

const bar = (name: string, trough: string, settings: NodeSettings, fill: NodeSettings, picture = "") =>
  shaded(name, commonPicture(trough), settings, use(ProgressBar), shaded("fill", picture, fill));

const editorMarkers = () => [
  plain("spEditorFit", "editor_fit", { active: false }),
  plain("spEditorUnFit", "editor_unfit", { active: false }),
];

/** A general's name. */
export const nameLabel = (settings: NodeSettings = {}, words = "", color = "#FFFFFF"): NodeSpec =>
  text("lblName", words, { size: 22, serif: true, outline: 5, color, ...settings });

/** A soldier: a head with scarf and weapon, and a bar that shows once he is hurt. */
export const soldierLayout = () =>
  node(
    "soldier",
    {},
    node(
      "nodeVisible",
      {},
      shaded("spHeadBg", commonPicture("shadow"), { y: -19 }),
      // The art draws heads already cut: a mask would cost two draw calls a fighter.
      node("headMask", {}, shaded("spHead")),
      bar("barHp", "bar_bg_grunt", { y: -26, active: false }, { width: 32, height: 4 }),
    ),
  );

/** A general: a bust on the ring of his side, life, energy, and his name on ink, where every quality's colour reads. */
export const generalLayout = () =>
  node(
    "general",
    {},
    ...editorMarkers(),
    node(
      "nodeVisible",
      {},
      plain("editorMask", "editor_light", { active: false }),
      shaded("baseBg", "", DISC),
      shaded("spHeadBg", "", DISC),
      node("headMask", {}, shaded("spHead", "", DISC)),
      shaded("spHeadTop", "", DISC),
      bar("barHp", "bar_bg_hero", { y: -42 }, { width: 80, height: 8 }),
      bar(
        "barEnergy",
        "bar_bg_energy",
        { y: -50, active: false },
        { width: 64, height: 4 },
        commonPicture("bar_energy"),
      ),
      plain("namePlate", "name_plate", { y: -67, height: 24, active: false }),
      nameLabel({ y: -67, active: false }),
    ),
  );

/** A building of any size. */
export const buildingLayout = () =>
  node(
    "building",
    {},
    ...editorMarkers(),
    node("nodeVisible", {}, shaded("spBasic"), shaded("spBuilding")),
    bar("barHp", "bar_bg_building", { width: 60, height: 16, active: false }, { width: 52, height: 8 }),
    nameLabel({ active: false }),
  );
