/*
 * Lays out the popup that shows one talent: a large star with its name and kind in the head, and
 * its attributes in a panel below. Star and attributes come from the parts shared with the other
 * talent popups.
 */
import { prefab } from "@/engine/layout";
import { TalentDescView } from "@/forge/talent/TalentDescView";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { messagePanel } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { talentItem, talentProps } from "./talentParts";

/**
 * The attributes' two lines are 52 apart, so starting at 26 puts them at 26 and -26, evenly about
 * the panel's middle.
 */
export default prefab(() =>
  fittedPopup(
    TalentDescView,
    "talent_desc_view",
    "天赋",
    {
      width: 640,
      head: {
        picture: "res/ui/forge/stars",
        height: 210,
        children: [
          talentItem("item", { x: -180, y: 112, scale: 1.5 }),
          text("lblName", "", { x: -70, y: 134, anchorX: 0, size: 44, serif: true, outline: 6 }),
          text("lblKind", "", { x: -70, y: 80, anchorX: 0, size: 26, color: onInk.title, outline: 5 }),
        ],
      },
    },
    messagePanel("panel", { width: 570, height: 156 }, talentProps("attList", { x: -220, y: 26 })),
  ),
);
