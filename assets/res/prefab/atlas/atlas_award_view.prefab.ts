/*
 * Lays out the popup that lists the atlas bonuses: a painted library with the book and an honour
 * title, above a ladder made of `LadderRow`.
 */
import { prefab } from "@/engine/layout";
import { image, title } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { paintedHead } from "@/foundation/kit/stages";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { AtlasAwardView } from "@/generals/atlas/AtlasAwardView";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { LadderRow } from "@/generals/cells/LadderRow";
import { ladder } from "@/generals/cells/ladder";

/**
 * The ladder ends at -168 - 372 = -540, 30 above the popup's lower edge at -570. Change its height
 * and y together.
 */
export default prefab(() =>
  popupView(
    AtlasAwardView,
    "atlas_award_view",
    "加成一览",
    { height: 1140 },
    paintedHead(
      { picture: `${GENERAL_ART}/library`, height: 250 },
      image("book", `${UrlConfig.GENERAL_ATLAS}/img_handbook_hero`, {
        x: -236,
        y: 128,
        width: 136,
        height: 136,
      }),
      title("lblHonor", "", { x: 106, y: 126, size: 32, fit: 420 }),
    ),
    ladder("list", LadderRow, { y: -168, height: 744 }),
  ),
);
