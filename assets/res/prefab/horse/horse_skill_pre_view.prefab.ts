/*
 * Lays out a popup that explains passive skills: a fixed rule on a panel, and a grid of the skills
 * below it.
 */
import { node, prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { messagePanel } from "@/foundation/kit/panels";
import { HorseSkillPreView } from "@/horses/details/HorseSkillPreView";
import { skillCell } from "./cells";

/**
 * The cell of 100 is raised by 20 to leave room for the name.
 */
const kind = prefab(() =>
  node(
    "skill",
    { width: 126, height: 148 },
    skillCell("skillItem", 100, "paper", { y: 20 }),
    text("lblName", "", { y: -52, bold: true, color: onPaper.title }),
  ),
);

/**
 * The limit of 4 is part of the words and doesn't follow any data.
 */
const RULE = "每匹坐骑最多拥有4种被动技能，品质与等级越高，加成越多。融合同名坐骑可获得并提升被动技能。";

/**
 * Five cells fill a line exactly: 5 * 126 + 4 * 3 = 642.
 */
export default prefab(() =>
  popupView(
    HorseSkillPreView,
    "horse_skill_pre_view",
    "被动技能",
    { height: 760 },
    messagePanel(
      "rule",
      { y: 204, width: 646, height: 120 },
      text("lblRule", RULE, { wrap: 590, align: "left" }),
    ),
    scrollList("list", {
      y: -112,
      width: 642,
      height: 472,
      lineGap: 8,
      columnGap: 3,
      centerLast: true,
      tmpPrefab: kind,
    }),
  ),
);
