import { prefab } from "@/engine/layout";
import { title } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { paintedHead } from "@/foundation/kit/stages";
import { AtlasAwardView } from "@/generals/atlas/AtlasAwardView";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { LadderRow } from "@/generals/cells/LadderRow";
import { ladder } from "@/generals/cells/ladder";

export default prefab(() =>
  popupView(
    AtlasAwardView,
    "atlas_award_view",
    "加成一览",
    { height: 1000 },
    paintedHead(
      { picture: `${GENERAL_ART}/library`, height: 110 },
      title("lblHonor", "", { y: 56, size: 32 }),
    ),
    ladder("list", LadderRow, { y: -98, height: 744 }),
  ),
);
