/*
 * Builds the rank board of a weekly activity, with a scrolling list, a notice for an empty board,
 * the player's own row and two buttons. List rows and the player's row come from the same
 * function, so a change to one shows in both.
 */
import { actDialog, DIALOG_ROW, dialogList } from "@/activities/layouts/pages";
import { WeeklyActRankItem } from "@/activities/rank/WeeklyActRankItem";
import { WeeklyActRankView } from "@/activities/rank/WeeklyActRankView";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, node, prefab, use } from "@/engine/layout";
import { button, levelLabel, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { emptyState } from "@/foundation/kit/panels";
import { rankRowStart } from "@/pvp/cells/layouts";

/**
 * `settings` is spread after the size, so a caller can place the row, hide it or even resize it.
 * The level label counts from the row's left edge: 218 to the right of it, whatever `DIALOG_ROW`
 * is.
 */
function place(name: string, settings: NodeSettings = {}) {
  const size = { width: DIALOG_ROW, height: 96 };
  return node(
    name,
    { ...size, ...settings },
    use(WeeklyActRankItem),
    ...rankRowStart(DIALOG_ROW, 240),
    levelLabel("lblLv", { x: 218 - DIALOG_ROW / 2, y: -17, anchorX: 0, size: 23, color: onPaper.minor }),
    text("lblProgress", "", { x: 296, anchorX: 1, size: 28, bold: true, color: onPaper.title, fit: 140 }),
  );
}

const row = prefab(() => place("rank_item"));

/**
 * The player's row, the empty notice and `btnGet` start inactive, so none of them shows until
 * something switches it on.
 */
export default prefab(() =>
  actDialog(
    WeeklyActRankView,
    "weekly_act_rank_view",
    "排行榜",
    {},
    dialogList(row, 0, 208),
    emptyState("nodeEmpty", "暂无排名", { y: -40, active: false }),
    place("curMineItem", { y: -400, active: false }),
    node(
      "buttons",
      { y: -502 },
      use(Row, { gap: 32 }),
      button("btnReward", "排名奖励", { height: 76, kind: "jade" }),
      button("btnGet", "领取", { height: 76, red: "red", active: false }),
    ),
  ),
);
