/*
 * Builds the popup that lists the current boosts over the brawl's gate scene. `line` is the cell
 * template of the rack, with a name at the left and a value at the right, and the closing text
 * states how long the boosts hold.
 */
import { Column } from "@/engine/components/Column";
import { prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionBrawlAttrView } from "@/legion/brawl/attack/LegionBrawlAttrView";
import { words } from "../legion/pieces";
import { halo, landmark } from "../legion/scenes";
import { gateScene } from "./brawlPieces";

const line = prefab(() =>
  inkPanel(
    "attr",
    { width: 560, height: 72 },
    words("lblName", "", -240, 0, { size: 28 }),
    text("lblValue", "", { x: 240, anchorX: 1, size: 30, bold: true, color: onInk.gain }),
  ),
);

/**
 * The rack's 154 is two lines of 72 and one gap of 10, so a third line would need 82 more.
 */
export default prefab(() =>
  fittedPopup(
    LegionBrawlAttrView,
    "legion_brawl_attr_view",
    "当前增益",
    { head: gateScene(240, halo(0, 120, 320), landmark("war_drum", 0, 18)) },
    cellRack("attrs", { width: 560, height: 154, cell: line }, use(Column, { gap: 10 })),
    text("rule", "增益对全体上阵武将生效，进攻结束后失效", { color: onPaper.minor }),
  ),
);
