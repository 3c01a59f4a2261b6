/*
 * Lays out a popup with a scrolling list of camps, each a card that carries two bonus strips. The
 * popup's list makes its rows from the card prefab, and the card builds both strips with one
 * shared function, so they differ in name and height alone. TeamBuffView, TeamBuffItem and
 * HomeBuffItem are attached to the popup, the card and the strips in turn, and the texts and
 * pictures left empty here are theirs to fill.
 */
import { node, prefab, use } from "@/engine/layout";
import { driven, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { card, inkPanel } from "@/foundation/kit/panels";
import { EffectPlace } from "@/generals/cells/EffectPlace";
import { HomeBuffItem } from "@/generals/team/HomeBuffItem";
import { TeamBuffItem } from "@/generals/team/TeamBuffItem";
import { TeamBuffView } from "@/generals/team/TeamBuffView";
import { campMarks } from "./figure";

/**
 * Shared by the strip, its grey ground and "met", so the two backgrounds cover each other exactly.
 */
const BONUS = { width: 500, height: 78 };

/** Grey words lie on the paper, white ones on "met". */
const bonus = (name: string, y: number) =>
  node(
    name,
    { ...BONUS, x: 56, y },
    image("ground", "strip_ink", { ...BONUS, opacity: 16 }),
    inkPanel("met", BONUS),
    node("fullCamp", { x: -210, scale: 0.55 }, use(EffectPlace)),
    image("imgCamp", "", { x: -210, width: 48, height: 48 }),
    text("lblCondition", "", { x: -174, y: 15, anchorX: 0, size: 24 }),
    node(
      "buffs",
      { y: -15 },
      ...[-174, 30].map((x) => text("line", "", { x, anchorX: 0, size: 24, bold: true })),
    ),
    campMarks({ x: 170 }, 32),
  );

/**
 * The strips stand 84 apart (24 and -60) and are 78 high, which leaves 6 between them.
 */
const camp = prefab(() =>
  driven(
    card(
      "team_buff_item",
      { width: 642, height: 232 },
      image("imgBanner", "", { x: -256, width: 112, height: 208 }),
      text("lblCamp", "", { x: -208, y: 87, anchorX: 0, size: 28, serif: true, color: onPaper.title }),
      node("bonuses", {}, driven(bonus("three", 24), HomeBuffItem), driven(bonus("four", -60), HomeBuffItem)),
    ),
    TeamBuffItem,
  ),
);

/**
 * Four cards need 4 * 232 + 3 * 8 = 952, so the height of 956 shows four without cutting one.
 */
export default prefab(() =>
  popupView(
    TeamBuffView,
    "team_buff_view",
    "阵营加成",
    { height: 1104 },
    scrollList("list", { y: -42, width: 642, height: 956, lineGap: 8, tmpPrefab: camp }),
  ),
);
