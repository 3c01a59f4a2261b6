import type { NodeSpec } from "@/engine/layout";
import { withEdges } from "@/foundation/kit/frames";
import { lockTab, tabStrip } from "@/foundation/kit/lists";
import { ART } from "../legion/pieces";

// What the screens of the legion brawl share.

/** A fortress at dusk, before which the brawl is fought. */
export const FORTRESS = `${ART}/fortress`;

/** Its gate as the head of a popup. */
export const gateScene = (height: number, ...children: NodeSpec[]) => ({
  picture: FORTRESS,
  foot: 690,
  height,
  children,
});

/** The two tabs at the foot of a popup. */
export const footTabs = () =>
  withEdges(tabStrip("tabs", { width: 646, tab: lockTab, tabWidth: 319 }), { bottom: 28 });
