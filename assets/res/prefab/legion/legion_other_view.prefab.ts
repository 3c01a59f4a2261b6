/*
 * Lays out a popup that shows one legion: banner, name, facts and notice in the head, and its
 * members in a list below. LegionOtherView holds the popup and LegionOtherItem each row.
 */
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { inkPanel } from "@/foundation/kit/panels";
import { LegionOtherItem } from "@/legion/members/LegionOtherItem";
import { LegionOtherView } from "@/legion/members/LegionOtherView";
import { banner, cardRow, person, ROW, rows, unbroken, words } from "./pieces";
import { campScene, halo, headOf } from "./scenes";

/**
 * imgState is centred at 226 and lblState starts at 244, so the sign stands before its words.
 */
const memberRow = cardRow(
  LegionOtherItem,
  "legion_other_item",
  { width: ROW, height: 108 },
  person("person", { x: -305 }),
  text("lblPos", "", { x: 120, size: 26, bold: true, color: onPaper.body }),
  image("imgState", "", { x: 226 }),
  words("lblState", "", 244, 0, { color: onPaper.minor }),
);

/**
 * The texts start at -122 and may be 428 wide, which ends them at 306, inside the plate's right
 * edge at 323. lblNotice hangs from its top edge and grows downwards.
 */
export default prefab(() =>
  popupView(
    LegionOtherView,
    "legion_other_view",
    "军团信息",
    { height: 1140 },
    headOf(
      campScene(
        250,
        inkPanel("plate", { x: 90, y: 124, width: 466, height: 214 }),
        halo(-240, 126, 260),
        banner("imgBanner", 160, { x: -240, y: 126 }),
        words("lblLegion", "", -122, 196, { size: 32, serif: true, color: onInk.title, fit: 428 }),
        words("lblFacts", "", -122, 154),
        words("lblNotice", "", -122, 130, {
          anchorY: 1,
          size: 22,
          color: onInk.minor,
          align: "left",
          spelling: unbroken,
          wrap: 428,
        }),
      ),
    ),
    rows(memberRow, "", { top: 362 }),
  ),
);
