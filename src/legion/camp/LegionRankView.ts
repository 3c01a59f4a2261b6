/*
 * Asks for the legion ranking and draws it whenever ranking data is announced. What RankPto
 * already holds is shown at once, so the board need not wait for the answer.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";
import { LegionRankItem } from "./LegionRankItem";

/** The board of legions, by their force. */
export class LegionRankView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;

  override onEnable() {
    hear(this, this.show, EventConfig.UPDATE_RANK_INFO);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.board.setHeadings("军团", "总战力", "我的军团：");
    // FORCE_UPDATE is passed along because the board shows total force, which such a change can
    // alter.
    this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(Rank_Type.LEGION), EventConfig.FORCE_UPDATE);
    this.show();
  }

  private show() {
    const rank = RankPto.getRank(Rank_Type.LEGION);
    // With no ranking held yet, the board is left alone until UPDATE_RANK_INFO calls again.
    if (!rank) return;
    this.board.show(rank, Rank_Type.LEGION, (node, row) =>
      node.getComponent(LegionRankItem)?.updateData(row),
    );
  }
}
