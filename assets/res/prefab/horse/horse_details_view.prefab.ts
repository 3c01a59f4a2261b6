/*
 * Builds a horse's page from the shared sheet and adds two parts of its own: the rider and a
 * release button.
 */
import { node, prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { HorseDetailsView } from "@/horses/details/HorseDetailsView";
import { horseSheet } from "./sheet";

/**
 * Frame and portrait share x -96, and both texts start at -44, just right of them.
 */
const rider = () =>
  node(
    "nodeRider",
    { width: 300, height: 100 },
    image("quaBg", "", { x: -96, width: 124, height: 200, scale: 0.52 }),
    image("generalImg", "", { x: -96, width: 80, height: 80, scale: 0.68 }),
    text("lblRider", "骑乘武将", { x: -44, y: 20, anchorX: 0, color: onPaper.minor }),
    text("lblGen", "", { x: -44, y: -18, anchorX: 0, size: 32, serif: true, color: onPaper.title }),
  );

/**
 * Neither part is given a position here.
 */
export default prefab(() =>
  horseSheet(HorseDetailsView, "horse_details_view", rider(), button("btnBreak", "放生", { kind: "red" })),
);
