/*
 * Shows the legion's members on a ranking board, with the player's own row apart. Opening sets the
 * headings and hands the rank request to `keepFresh`; the rows are drawn only when
 * `LEGION_BOSS_RANK` tells that `rankList` has been replaced. A list left from an earlier visit is
 * therefore not drawn on opening.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { isSelf } from "@/home/player/isSelf";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { LegionBossPto } from "./LegionBossPto";
import { LegionBossRankItem } from "./LegionBossRankItem";
import type { BossRankRow } from "./protocol";

/**
 * Adds the place under the name that the board uses and keeps `rank`, which the row item reads.
 */
const onBoard = (row: BossRankRow) => ({ ...row, rankOrder: row.rank });

/** The members by the damage that they have done to the boss. */
export class LegionBossRankView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_BOSS_RANK);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.board.setHeadings("成员", "伤害");
    this.keepFresh(() => LegionBossPto.rpc_server_legion_boss_rank());
  }

  private show() {
    const { rankList, selfInfo } = LegionBossPto;
    // Stands in for a player who has no row among the members, so that the board still gets an own
    // row: place 0 and damage 0, written as a list of ints like any damage from the server.
    const unranked = { uid: 0, rank: 0, name: "", grade: 0, avatar: "", totalDamage: [0, 0] };
    const board = { board: rankList.map(onBoard), mine: onBoard(selfInfo ?? unranked) };
    // The invasion's kind of board is the one that ranks by damage.
    this.board.show(board, Rank_Type.ALIEN_INVADE, (node, row) =>
      node.getComponent(LegionBossRankItem)?.updateData(row, isSelf(row.uid)),
    );
  }
}
