/*
 * Lays out the popup for raising the potential: the level in a painted head, a table that sets the
 * present odds beside those after the rise, and the controls for buying.
 */
import { node, prefab } from "@/engine/layout";
import { TalentLevelView } from "@/forge/talent/TalentLevelView";
import { button, title } from "@/foundation/kit/basics";
import { amountPicker, price } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { summit } from "@/foundation/kit/marks";
import { paintedHead } from "@/foundation/kit/stages";
import { oddsTable } from "../box/odds";

/**
 * `max` starts inactive and shares its place with `controls`, since -350 lies between the picker
 * at -296 and the button at -440. Picker and button are grouped in one node so that they can be
 * hidden together when `max` shows.
 */
export default prefab(() =>
  popupView(
    TalentLevelView,
    "talent_level_view",
    "潜能",
    { height: 1080, frame: "bgCommon" },
    paintedHead(
      { picture: "res/ui/forge/stars", height: 200 },
      counter("res", { x: -240, y: 164 }),
      title("level", "", { y: 96, size: 60 }),
      node("actNode", { y: 96, width: 240, height: 240 }),
    ),
    oddsTable(16, "当前概率", "提升后"),
    summit("max", "已满级", { y: -350, active: false }),
    node(
      "controls",
      {},
      amountPicker("picker", { y: -296 }),
      button(
        "btnBuy",
        "提升",
        { y: -440, width: 380, inset: 190, red: "buyRed" },
        price("useNum", { x: -88, width: 176, showHeld: true }),
      ),
    ),
  ),
);
