import { Edges } from "@/engine/components/Edges";
import { type NodeSpec, node, use } from "@/engine/layout";
import { rulesButton } from "@/foundation/kit/basics";
import { WHOLE, withEdges } from "@/foundation/kit/frames";

// Pieces that the layouts of several modes share.

/** A place as large as the design's screen that stands on the lower edge: taller phones see more of its sky. */
export function grounded(name: string, ...children: NodeSpec[]): NodeSpec {
  return node(name, WHOLE, use(Edges, { bottom: 0 }), ...children);
}

/** The rules in the header of a popup, opposite the close control. */
export const popupRules = () => withEdges(rulesButton({ x: -299 }), { top: 18 });
