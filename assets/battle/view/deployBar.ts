/*
 * Lays out the strip below the battle map: a rack of fighter cells on the left and one button on
 * the right. The rack takes its cell as a prefab, so one definition serves for each entry. The
 * root also carries an input blocker, which covers the gaps between the cells. Pictures and counts
 * start empty and are bound by node name, so renaming a node here cuts it off from its component.
 */
import { BattleUiDropItem } from "@/battle/hud/BattleUiDropItem";
import { DeployBar } from "@/battle/hud/DeployBar";
import { DEPLOY_BAR } from "@/battle/scene/mapDepth";
import { Button } from "@/engine/components/Button";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, text } from "@/foundation/kit/basics";
import { progressBar } from "@/foundation/kit/controls";
import { glide } from "@/foundation/kit/motion";
import { cellRack } from "@/foundation/kit/rows";
import { fighterFace } from "./fighterFace";

const FACE = 108;

/**
 * Starts inactive. From time 0 to 0.6 it grows from 0.9 to 1.35 of its size, while the fade from
 * 255 to 0 begins at 0.1, so the flash is at its strongest while still small.
 */
const skillFlash = () =>
  node(
    "performEff",
    { active: false },
    use(ClipAnimation, {
      tracks: [{ scale: glide(0, 0.6, 0.9, 1.35), opacity: glide(0.1, 0.6, 255, 0, "linear") }],
    }),
    image("light", "glow", { width: 190, height: 190 }),
    image("ring", "cell_ring", { width: FACE, height: FACE }),
  );

/**
 * The two bars just fit under one another: health covers −58 to −40, and energy, 18 high but
 * scaled by 0.7, covers about −72 to −60, above the cell's lower edge at −75.
 */
const dropItem = prefab(() =>
  node(
    "drop_item",
    { width: FACE + 10, height: 150 },
    use(BattleUiDropItem),
    use(Button),
    node(
      "content",
      {},
      fighterFace(FACE),
      image("imgSelect", "cell_ring", { width: FACE, height: FACE }),
      image("typeImg", "", { x: -42, y: 42, width: 36, height: 36 }),
      text("leftCount", "", { x: 46, y: -34, anchorX: 1, size: 24, bold: true, outline: 5, fit: 92 }),
      skillFlash(),
    ),
    progressBar("barHp", { kind: "jade", height: 18, width: FACE - 4, y: -49 }),
    progressBar("barEnergy", { height: 18, width: FACE - 4, y: -66, scaleY: 0.7 }),
  ),
);

/** The bar below the map: bind it as `DeployBar`. */
export const deployBar = (name: string) =>
  node(
    name,
    { width: DESIGN_WIDTH, height: DEPLOY_BAR },
    use(DeployBar),
    use(InputBlocker),
    // It reaches down behind the home strip of a tall phone.
    image("ground", "footer", { y: 94, anchorY: 1, width: DESIGN_WIDTH + 40, height: 240 }),
    image("crest", "battle/hud/marching", { x: 311, opacity: 110 }),
    cellRack("fighterList", { x: -365, cell: dropItem }),
    node(
      "btnDropAll",
      { x: 311, width: 112, height: 128 },
      use(Button),
      image("picture", "battle/hud/drop_all"),
    ),
  );
