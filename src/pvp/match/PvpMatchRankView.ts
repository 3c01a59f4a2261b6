/*
 * Shows the ladder from MatchPto.rankList in a popup, and the player's own line below it. Opening
 * the popup asks the server for the list and also draws what MatchPto already holds; the list's
 * event then runs show again. Both lines of rows read the same shared state, so they agree with
 * each other after each drawing.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, showTips, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { BasicPto } from "@/home/player/BasicPto";
import { MatchPto } from "./MatchPto";
import { PvpMatchRankItem } from "./PvpMatchRankItem";

const TABS = [{ name: "战 力" }, { name: "群雄争霸" }];
/** The one tab that has a list. */
const LADDER = 1;

/** The ladder of matched fights as a plain list, with the player's own line below. */
export class PvpMatchRankView extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(List) private listRank!: List;
  @BindView(PvpMatchRankItem) private mine!: PvpMatchRankItem;

  override onLoad() {
    super.onLoad();
    whenChosen(this.itemTap, (index) => this.onTab(index));
  }

  override onEnable() {
    hear(this, this.show, EventConfig.UPATE_MATCH_RANK_LIST);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => MatchPto.rpc_server_match_rank(), EventConfig.FORCE_UPDATE);
    fillTabs(this.itemTap, TABS);
    this.itemTap.selectedId = LADDER;
    this.show();
  }

  private onTab(index: number) {
    // Choosing the ladder needs nothing more. The check also ends the matter here should putting
    // the selection back below report a choice itself.
    if (index === LADDER) return;
    this.itemTap.selectedId = LADDER;
    showTips("敬请期待");
  }

  private show() {
    const { rankList, rankChange } = MatchPto;
    const player = BasicPto.playerInfo;
    // Rows are told apart by uid, which stays with a player whose place changes.
    fillList(this.listRank, PvpMatchRankItem, knownBy(rankList, "uid"), (row, one) => row.updateData(one));
    // Without player data the list is still filled, but the own line is left as it was.
    if (!player) return;
    // Stands in when the list does not hold the player's uid. The fields after the spread override
    // those of playerInfo, and −1 is the place of one who is not on the board.
    const unranked = { ...player, avatar: BasicPto.headUrl, rank: -1, rankOrder: -1, rankChange };
    this.mine.updateMine(rankList.find(({ uid }) => uid === player.uid) ?? unranked);
  }
}
