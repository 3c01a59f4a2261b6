/*
 * Lays out the popup for one weapon: its cell before turning rays, its name below, and the
 * description under the painted head.
 */
import { prefab } from "@/engine/layout";
import { boxItem } from "@/forge/cells/layouts";
import { AtlasWeaponView } from "@/forge/magicals/AtlasWeaponView";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { moving, turning } from "@/foundation/kit/motion";
import { fittedPopup } from "@/foundation/kit/stages";

/**
 * Rays and cell share y 190, so the rays turn around the cell's middle. The wrap of 540 leaves 50
 * on each side of the 640.
 */
export default prefab(() =>
  fittedPopup(
    AtlasWeaponView,
    "atlas_weapon_view",
    "神兵",
    {
      width: 640,
      head: {
        picture: "res/ui/head/court",
        height: 330,
        children: [
          moving(image("rays", "rays", { y: 190, width: 280, height: 280 }), turning(24)),
          boxItem("boxItem", { y: 190 }),
          text("lblName", "", { y: 46, size: 38, serif: true, outline: 6 }),
        ],
      },
    },
    text("lblDesc", "", { size: 26, wrap: 540, color: onPaper.body }),
  ),
);
