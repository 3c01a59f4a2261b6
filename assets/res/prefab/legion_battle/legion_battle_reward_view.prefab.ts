/*
 * Builds the reward popup from two titled sections, one for the legion and one for the player.
 * Both racks use the same row template, and their heights are worked out from the number of rows.
 * `fittedPopup` gets no height of its own here.
 */
import { Column } from "@/engine/components/Column";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { rewardStrip } from "@/foundation/kit/items";
import { inkPanel, section } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionBattleRewardItem } from "@/legion/battle/dialogs/LegionBattleRewardItem";
import { LegionBattleRewardView } from "@/legion/battle/dialogs/LegionBattleRewardView";
import { ART, ROW } from "../legion/pieces";
import { halo } from "../legion/scenes";
import { FIELD_HEAD } from "./contest";

/**
 * Also feeds the height sum in `rack`, so a change here resizes the racks too.
 */
const SIZE = { width: ROW, height: 118 };

const rewardRow = prefab(() =>
  node(
    "legion_battle_reward_item",
    SIZE,
    use(LegionBattleRewardItem),
    inkPanel("ground", SIZE),
    image("imgFlag", "", { x: -268 }),
    text("lblDesc", "", { x: -150, size: 30, serif: true }),
    rewardStrip("rewards", { x: 300, anchorX: 1, width: 360 }),
  ),
);

/**
 * A gap stands only between rows, hence the final - 8. With `count` 2 the height is 2 * 126 - 8 =
 * 244, with 4 it is 496. The two 8s must match the column's `gap`.
 */
const rack = (name: string, count: number) =>
  cellRack(
    name,
    { width: ROW, height: count * (SIZE.height + 8) - 8, cell: rewardRow },
    use(Column, { gap: 8 }),
  );

export default prefab(() =>
  fittedPopup(
    LegionBattleRewardView,
    "legion_battle_reward_view",
    "竞赛奖励",
    {
      gap: 14,
      head: {
        ...FIELD_HEAD,
        children: [halo(0, 86, 220), image("swords", `${ART}/swords`, { y: 86 })],
      },
    },
    section("legion", "军团奖励"),
    rack("legionRewards", 2),
    section("own", "个人奖励"),
    rack("ownRewards", 4),
  ),
);
