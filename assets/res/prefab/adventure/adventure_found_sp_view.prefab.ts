/*
 * Builds the window for meeting a general: the figure on the left, name, words and one reward on
 * the right.
 */
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { windowView } from "@/foundation/kit/windows";
import { AdventureFoundSpView } from "@/pve/adventure/AdventureFoundSpView";

/**
 * The figure is about 346 by 317 after scaling. Anchored at its foot, it keeps standing at -190 if
 * the scale changes.
 */
export default prefab(() =>
  windowView(
    AdventureFoundSpView,
    "adventure_found_sp_view",
    { height: 520, crest: "gain", title: "偶遇名将" },
    image("imgGeneral", "", { x: -166, y: -190, anchorY: 0, width: 480, height: 440, scale: 0.72 }),
    text("lblName", "", { x: 150, y: 140, size: 34, serif: true, color: onInk.title, fit: 300 }),
    text("lblContent", "", { x: 150, y: 84, size: 26, color: onInk.body, fit: 310 }),
    itemCell("itemReward", { x: 150, y: -40, size: 132 }),
  ),
);
