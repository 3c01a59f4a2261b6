/*
 * Builds the popup that asks for confirmation before a run of automatic challenges. The panel
 * holds a fixed rule of two lines, with `lblFacts` lower down for text set later. Cancel and start
 * stand 132 to either side of the centre, so they are 264 apart.
 */
import { node, prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { messagePanel } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionBrawlOneKeyView } from "@/legion/brawl/attack/LegionBrawlOneKeyView";
import { ART } from "../legion/pieces";
import { halo } from "../legion/scenes";
import { gateScene } from "./brawlPieces";

export default prefab(() =>
  fittedPopup(
    LegionBrawlOneKeyView,
    "legion_brawl_onekey_view",
    "一键挑战",
    { head: gateScene(220, halo(0, 110, 240), image("swords", `${ART}/swords`, { y: 110 })) },
    messagePanel(
      "panel",
      { width: 620, height: 170 },
      text("rule", "连续挑战战力最低的对手，\n直到本次进攻结束。", { y: 24, size: 26 }),
      text("lblFacts", "", { y: -46, color: onInk.gain }),
    ),
    node(
      "actions",
      { width: 500, height: 84 },
      button("btnCancel", "取消", { x: -132, kind: "jade" }),
      button("btnSure", "开始", { x: 132 }),
    ),
  ),
);
