import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";
import { FightAlienPto } from "./FightAlienPto";
import type { YzRankRow } from "./protocol";
import { YizhuRankItem } from "./YizhuRankItem";
import { YzTabbedPopup } from "./YzTabbedPopup";

/** The boards of the crusade. */
export class YizhuRankView extends YzTabbedPopup {
  @BindView(List) private list!: List;
  @BindView() private empty!: Node;
  @BindView(YizhuRankItem) private mine!: YizhuRankItem;

  protected override readonly pictures: [string, string] = ["img_crusade_paging01", "img_crusade_paging02"];

  /** The boards that have come since the dialog opened. */
  private readonly held = new Set<Rank_Type>();

  private get type() {
    return this.showsLegions ? Rank_Type.YZ_LEGION : Rank_Type.YZ_PLAYER;
  }

  override onEnable() {
    super.onEnable();
    hear(this, this.onRank, EventConfig.UPDATE_RANK_INFO);
    hear(this, this.askAnew, EventConfig.GAME_RECONNECT);
  }

  protected override onTab() {
    if (this.held.has(this.type)) return this.onRank(this.type);
    // The rows of the other board must not stand under this tab.
    this.show([], undefined);
    this.empty.active = false;
    RankPto.rpc_server_fetch_rank_info(this.type);
  }

  /** A board may have been lost with the connection; what stands there stays until the new one comes. */
  private askAnew() {
    this.held.clear();
    RankPto.rpc_server_fetch_rank_info(this.type);
  }

  private onRank(type: Rank_Type) {
    if (type !== this.type) return;
    this.held.add(type);
    if (this.showsLegions) this.show(FightAlienPto.legionRankInfos, FightAlienPto.legionRank);
    else this.show(FightAlienPto.playerRankInfos, FightAlienPto.myRank);
  }

  private show(rows: YzRankRow[], own: YzRankRow | undefined) {
    fillList(
      this.list,
      YizhuRankItem,
      knownBy(rows, "name"),
      (item, row, i) => item.updateData(row, i + 1 === own?.rankOrder),
      this.empty,
    );
    this.mine.node.active = own !== undefined;
    if (own) this.mine.updateData(own, true);
  }
}
