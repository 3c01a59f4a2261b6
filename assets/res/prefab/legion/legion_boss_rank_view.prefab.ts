/*
 * Builds the damage ranking as a popup filled by one board. The row shares its start with the
 * other rankings but brings its own end, a level and a damage figure.
 */
import { node, prefab, use } from "@/engine/layout";
import { levelLabel, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { LegionBossRankItem } from "@/legion/boss/LegionBossRankItem";
import { LegionBossRankView } from "@/legion/boss/LegionBossRankView";
import { rankRowStart } from "@/pvp/cells/layouts";
import { boardPopup } from "./boards";

/**
 * The damage is anchored at its right end, so longer numbers grow to the left and stay 23 inside
 * the row's edge at 323.
 */
const damageRow = prefab(() =>
  node(
    "legion_boss_rank_item",
    { width: 646, height: 96 },
    use(LegionBossRankItem),
    ...rankRowStart(646),
    levelLabel("lblLv", { x: -105, y: -17, anchorX: 0, size: 22, color: onPaper.minor }),
    text("lblDamage", "", { x: 300, y: -17, anchorX: 1, bold: true, color: onPaper.title }),
  ),
);

export default prefab(() => boardPopup(LegionBossRankView, "legion_boss_rank_view", "伤害排行", damageRow));
