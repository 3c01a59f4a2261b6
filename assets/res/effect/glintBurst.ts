import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { glide } from "@/foundation/kit/motion";

/** A flash of this colour and size that bursts into glints. */
export const glintBurst = (name: string, tint: number, size: number): Prefab =>
  prefab(() =>
    node(
      name,
      {},
      use(ClipAnimation, {
        tracks: [
          { path: "flash", scale: glide(0, 0.6, 0.4, 1.3), opacity: glide(0.1, 0.6, 255, 0, "quadOut") },
        ],
      }),
      image("flash", "glow", { width: size, height: size, tint }),
      node(
        "glints",
        {},
        use(Particles, {
          picture: "res/ui/pass/atlas/pve/glint",
          rate: 80,
          seconds: 0.1,
          life: [0.35, 0.5],
          speed: [size / 2, size],
          scale: [0.9, 0.2],
        }),
      ),
    ),
  );
