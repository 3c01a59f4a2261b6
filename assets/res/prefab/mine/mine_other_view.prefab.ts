/*
 * Shows another player's mine area through the shared areaPage layout. The left of the desk gets a
 * single count, of idle miners, and the right gets the owner's head, name and level in place of
 * buttons.
 */
import { prefab } from "@/engine/layout";
import { levelLabel, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { playerHead } from "@/foundation/kit/items";
import { MineOtherView } from "@/pve/mine/area/MineOtherView";
import { areaPage, minerCount } from "./pieces";

export default prefab(() =>
  areaPage(MineOtherView, "mine_other_view", {
    owner: minerCount("lblIdle", "闲:", -124, onInk.gain),
    offers: [
      playerHead("imgOwner", { x: 72, size: 88 }),
      text("lblOwner", "", { x: 126, y: 20, anchorX: 0, bold: true, color: onInk.title, fit: 236 }),
      levelLabel("lblGrade", { x: 126, y: -20, anchorX: 0 }),
    ],
  }),
);
