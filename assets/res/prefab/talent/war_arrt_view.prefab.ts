/*
 * Lays out the popup for the levels of a suit: a total and two attributes in the head, then a
 * heading and the list of levels. The popup's own caption is empty, as `lblTotal` serves as the
 * title.
 */
import { node, prefab } from "@/engine/layout";
import { WarArrtView } from "@/equipment/tactics/WarArrtView";
import { title } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { attribute } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { ladder } from "./tacticPieces";

/**
 * The ladder reaches from 174 down to -498, which keeps it below the heading at 210.
 */
export default prefab(() =>
  popupView(
    WarArrtView,
    "war_arrt_view",
    "",
    { height: 1060 },
    paintedHead(
      { picture: "res/ui/head/court", height: 180 },
      title("lblTotal", "", { y: 124, size: 36 }),
      node("attNode", { y: 54 }, attribute("att0", { x: -136 }), attribute("att1", { x: 136 })),
    ),
    section("suits", "套装属性", { y: 210 }),
    ladder(-162, 672),
  ),
);
