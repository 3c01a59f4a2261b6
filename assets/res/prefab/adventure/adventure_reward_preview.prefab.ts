/*
 * Builds a popup that previews what a place can yield: a head with the place and a general, then a
 * name line, a section title and a rack of rewards.
 */
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemRack } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { AdventureRewardPreview } from "@/pve/adventure/AdventureRewardPreview";
import { landPicture } from "@/pve/road/houseSlots";

/**
 * Both pictures are anchored at their foot. Scaled, the general is about 290 high and reaches 304
 * of the head's 330.
 */
export default prefab(() =>
  fittedPopup(
    AdventureRewardPreview,
    "adventure_reward_preview",
    "",
    {
      head: {
        picture: landPicture(6),
        foot: 880,
        height: 330,
        children: [
          image("imgPlace", "", { x: 140, y: 60, anchorY: 0, width: 190, height: 130, scale: 1.7 }),
          image("imgGeneral", "", { x: -110, y: 14, anchorY: 0, width: 480, height: 440, scale: 0.66 }),
        ],
      },
    },
    text("lblGeneral", "", { size: 28, color: onPaper.title, fit: 620 }),
    section("finds", "可能获得", { width: 620 }),
    itemRack("rewards", { size: 116 }),
  ),
);
