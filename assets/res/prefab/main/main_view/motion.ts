import { Component } from "@/engine/Component";
import { ClipAnimation, type Track } from "@/engine/components/ClipAnimation";
import { type NodeSpec, use } from "@/engine/layout";

/** The node, moving like this for as long as it shows. */
export const moving = (spec: NodeSpec, track: Track): NodeSpec => ({
  ...spec,
  components: [
    ...spec.components,
    use(ClipAnimation, { auto: true, rounds: Component.FOREVER, tracks: [track] }),
  ],
});

/** Light that comes and goes slowly. */
export const breathing: Track = {
  opacity: [
    [0, 110],
    [1.2, 220, "sineInOut"],
    [2.4, 110, "sineInOut"],
  ],
};
