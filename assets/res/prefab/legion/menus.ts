import type { Component, ComponentClass } from "@/engine/Component";
import { type NodeSpec, node } from "@/engine/layout";
import { driven, rulesButton } from "@/foundation/kit/basics";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { menuFrame, menuPage } from "@/foundation/kit/windows";
import { Opaque } from "@/foundation/view/Opaque";
import { LegionView } from "@/legion/camp/LegionView";
import { ART } from "./pieces";

// The frame of the legion's two menus.

/** The frame with tabs that both menus of the legion hold. */
export function legionFrame(name: string): NodeSpec {
  const tips = withEdges(rulesButton({ x: 325, active: false }), { top: 10 });
  return menuPage(LegionView, name, menuFrame("bgMenu", { background: `${ART}/bg_legion_02` }, tips));
}

/** One of the legion's two menus. */
export const legionMenu = <T extends Component>(view: ComponentClass<T>, name: string) =>
  driven(menuPage(view, name, node("viewNode", WHOLE, everywhere(), legionFrame("legionView"))), Opaque);
