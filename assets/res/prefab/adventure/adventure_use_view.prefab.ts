/*
 * Builds the popup for using a stamina item: the item in the head, then its effect, an amount
 * picker, the growth of strength and the button.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { amountPicker } from "@/foundation/kit/controls";
import { itemCell } from "@/foundation/kit/items";
import { growth } from "@/foundation/kit/marks";
import { fittedPopup } from "@/foundation/kit/stages";
import { AdventureUseView } from "@/pve/adventure/AdventureUseView";

/**
 * The pieces below the head give no x or y, so their order here matters.
 */
export default prefab(() =>
  fittedPopup(
    AdventureUseView,
    "adventure_use_view",
    "恢复体力",
    {
      head: {
        picture: "res/ui/adventure/map",
        foot: 300,
        height: 190,
        children: [itemCell("item", { y: 96 })],
      },
    },
    text("lblEffect", "", { size: 26, color: onPaper.body }),
    amountPicker("picker"),
    growth("strength", "体力", { width: 460 }),
    button("btnUse", "使用", { width: 300 }),
  ),
);
