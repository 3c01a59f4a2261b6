import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { node, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { breathing, turning } from "@/foundation/kit/motion";

// Light in the colour of a camp whose bonus holds.

const TINTS = { wei: 0xbfe0ff, shu: 0xc8ffb0, wu: 0xffc7ae, qun: 0xe9d8ff };
type Camp = keyof typeof TINTS;

/** The gleam of one of its gems. */
export const gleam = (camp: Camp) =>
  prefab(() =>
    node(
      "effect",
      {},
      use(ClipAnimation, { tracks: [breathing] }),
      image("glow", "res/ui/general/light", { width: 46, height: 46, tint: TINTS[camp], opacity: 150 }),
      image("glint", "glint", { x: 4, y: 6, width: 18, height: 18 }),
    ),
  );

/** Rays behind its seal, when the whole team is of it. */
export const halo = (camp: Camp) =>
  prefab(() =>
    node(
      "effect",
      {},
      use(ClipAnimation, { tracks: [turning(16)] }),
      image("rays", "rays_white", { width: 210, height: 210, tint: TINTS[camp] }),
    ),
  );
