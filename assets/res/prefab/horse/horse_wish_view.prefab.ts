/*
 * Builds the popup in which a player chooses a wished-for horse. The painted head shows a figure
 * with its name on a wooden band, a card below holds a description, and a scrolling grid offers
 * the choices above the confirm button. Texts that depend on the choice start empty.
 */
import { prefab } from "@/engine/layout";
import { button, image, richText } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { card, section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HorseWishView } from "@/horses/catch/HorseWishView";
import { figure, horseCells, nameLabel } from "./cells";
import { PASTURE } from "./sheet";

/**
 * Offsets count from the popup's middle, so its lower edge lies at -580. The list spans -110 to
 * -442, which leaves room for the button at -502; a taller list needs a taller popup or a lower
 * button.
 */
export default prefab(() =>
  popupView(
    HorseWishView,
    "horse_wish_view",
    "心愿坐骑",
    { height: 1160 },
    paintedHead(
      { picture: PASTURE, height: 370 },
      figure({ y: 88, scale: 0.8 }),
      image("band", "wooden_sign", { y: 32, width: 280, height: 56 }),
      nameLabel({ y: 32 }),
    ),
    card("skill", { y: 42, width: 642, height: 100 }, richText("lblDesc", "", { size: 26, wrap: 590 })),
    richText("lblLeft", "", { y: -36, color: "#484848" }),
    section("choice", "可选坐骑", { y: -82 }),
    scrollList("list", {
      y: -276,
      width: 650,
      height: 332,
      columnGap: 12,
      lineGap: 12,
      leftGap: 11,
      topGap: 12,
      tmpPrefab: horseCells,
    }),
    button("btnSure", "确定", { y: -502 }),
  ),
);
