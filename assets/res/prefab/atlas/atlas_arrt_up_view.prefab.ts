/*
 * Lays out a small window that shows the growth of the atlas level above a rule and two attribute
 * rows below it.
 */
import { node, prefab } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { growth } from "@/foundation/kit/marks";
import { windowView } from "@/foundation/kit/windows";
import { AtlasArrtUpView } from "@/generals/atlas/AtlasArrtUpView";

/**
 * Both rows bear the name "attribute", so only their order tells them apart; they lie 50 apart.
 */
export default prefab(() =>
  windowView(
    AtlasArrtUpView,
    "atlas_arrt_up_view",
    { height: 340, crest: "levelUp", title: "img_js_txt11" },
    growth("level", "武将图鉴", { y: 50, width: 540, ground: "ink", heading: true }),
    image("rule", "rule", { y: 14, width: 540, height: 4 }),
    node(
      "attributes",
      {},
      ...[-24, -74].map((y) => growth("attribute", "", { y, width: 540, ground: "ink" })),
    ),
  ),
);
