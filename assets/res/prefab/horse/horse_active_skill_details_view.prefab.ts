/*
 * Lays out a popup that lists an active skill's levels, one row for each, on a dark panel. The
 * popup takes the row prefab as its list's template, and the row pairs a level label with a
 * wrapped description.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, richText, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { messagePanel } from "@/foundation/kit/panels";
import { HorseActiveSkillDetailsItem } from "@/horses/details/HorseActiveSkillDetailsItem";
import { HorseActiveSkillDetailsView } from "@/horses/details/HorseActiveSkillDetailsView";

/**
 * The rule at y -44 lies on the bottom edge of the 88 high row and so parts it from the next.
 */
const level = prefab(() =>
  node(
    "horse_active_skill_details_item",
    { width: 610, height: 88 },
    use(HorseActiveSkillDetailsItem),
    text("lblLv", "", { x: -256, size: 28, bold: true, color: onInk.title }),
    richText("lblDesc", "", { x: -196, anchorX: 0, align: "left", wrap: 490 }),
    image("line", "rule", { y: -44, width: 590, height: 4, opacity: 110 }),
  ),
);

export default prefab(() =>
  popupView(
    HorseActiveSkillDetailsView,
    "horse_active_skill_details_view",
    "参战技能",
    { height: 940 },
    messagePanel(
      "panel",
      { y: -42, width: 646, height: 790 },
      scrollList("list", { width: 610, height: 760, fade: "ink", tmpPrefab: level }),
    ),
  ),
);
