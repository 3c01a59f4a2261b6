import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { breathing } from "@/foundation/kit/motion";

/** Light over the heap of the tax cart, and glints that rise from it; more of both for a higher load, 1 to 3. */
export const taxGlitter = (load: number): Prefab =>
  prefab(() =>
    node(
      `tx_ui_guaji_${load}`,
      {},
      use(ClipAnimation, { tracks: [{ path: "glow", ...breathing }] }),
      image("glow", "glow", { width: 130 + 40 * load, height: 60 + 30 * load, tint: 0xffd75a }),
      node(
        "glints",
        {},
        use(Particles, {
          picture: "res/ui/pass/atlas/pve/glint",
          rate: 1.5 * load,
          life: [0.7, 1.2],
          area: [130, 30],
          angle: [80, 110],
          speed: [10, 40],
          scale: [0.7, 0.1],
        }),
      ),
    ),
  );
