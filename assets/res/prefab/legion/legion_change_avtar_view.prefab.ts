/*
 * Builds the popup for changing the legion's banner, with the chosen one shown large in the camp
 * scene above the grid.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionChangeAvatarView } from "@/legion/camp/LegionChangeAvatarView";
import { bannerPicker } from "./forms";
import { campScene, chosenBanner } from "./scenes";

/**
 * Seven cells of 86 with gaps of 4 take 626 of the 636, and three rows take 266 of the 270.
 */
export default prefab(() =>
  fittedPopup(
    LegionChangeAvatarView,
    "legion_change_avtar_view",
    "更换旗帜",
    { head: campScene(250, ...chosenBanner(124, 190)) },
    bannerPicker("banners", 86, { width: 636, height: 270 }),
    button("btnSure", "确认"),
  ),
);
