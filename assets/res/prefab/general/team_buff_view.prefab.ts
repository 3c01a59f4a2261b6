import { node, prefab, use } from "@/engine/layout";
import { image, text, title } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { EffectPlace } from "@/generals/cells/EffectPlace";
import { HomeBuffItem } from "@/generals/team/HomeBuffItem";
import { TeamBuffItem } from "@/generals/team/TeamBuffItem";
import { TeamBuffView } from "@/generals/team/TeamBuffView";
import { campMarks, driven } from "./figure";

const bonus = (name: string, y: number) =>
  image(
    name,
    "strip_ink",
    { y, width: 606, height: 76 },
    node("fullCamp", { x: -262, scale: 0.55 }, use(EffectPlace)),
    image("imgCamp", "", { x: -262, width: 52, height: 52 }),
    text("lblCondition", "", { x: -222, y: 16, anchorX: 0, size: 24 }),
    node(
      "buffs",
      { y: -16 },
      ...[-222, -10].map((x) => text("line", "", { x, anchorX: 0, size: 24, bold: true })),
    ),
    campMarks({ x: 226 }, 32),
  );

const camp = prefab(() =>
  driven(
    image(
      "team_buff_item",
      "wooden_sign",
      { width: 642, height: 232 },
      title("lblCamp", "", { y: 86, size: 28 }),
      node("bonuses", {}, driven(bonus("three", 22), HomeBuffItem), driven(bonus("four", -60), HomeBuffItem)),
    ),
    TeamBuffItem,
  ),
);

export default prefab(() =>
  popupView(
    TeamBuffView,
    "team_buff_view",
    "阵营加成",
    { height: 1104 },
    scrollList("list", { y: -42, width: 642, height: 956, lineGap: 8, tmpPrefab: camp }),
  ),
);
