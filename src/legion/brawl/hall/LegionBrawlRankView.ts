/*
 * Shows the two boards under tabs. Choosing a tab sets title and headings, then either asks the
 * server for the board or draws the one kept in `LegionBrawlBoardsPto`. The answer comes back as
 * an event that carries the board's type and leads to `draw`.
 */
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { LegionBrawlBoardsPto } from "./LegionBrawlBoardsPto";
import { LegionBrawlRankItem } from "./LegionBrawlRankItem";
import { LegionBrawlRankLegionItem } from "./LegionBrawlRankLegionItem";

/**
 * The order is that of the tabs: `choose` takes the tab's index straight into this array.
 */
const BOARDS = [
  {
    type: Rank_Type.LEGION_BRAWL_PERSON,
    name: "个人排名",
    who: "玩家",
    value: "个人积分",
    own: "我的排名：",
  },
  { type: Rank_Type.LEGION_BRAWL_LEGION, name: "军团排名", who: "军团", value: "总积分", own: "我的军团：" },
];

/** The brawl's boards of players and of legions; each is asked for once while the dialog is open. */
export class LegionBrawlRankView extends Popup {
  @BindView(List) private tabs!: List;
  @BindView(RankBoard) private board!: RankBoard;
  @BindView() private nodeEmpty!: Node;

  /** Layout of a legion's row; a player's is the list's own. */
  legionRow: Prefab | undefined;
  private chosen = Rank_Type.LEGION_BRAWL_PERSON;
  /**
   * Boards requested since the dialog opened or the connection came back.
   */
  private readonly asked = new Set<Rank_Type>();

  override onLoad() {
    super.onLoad();
    whenChosen(this.tabs, (index) => this.choose(index));
  }

  override onEnable() {
    hear(this, this.draw, EventConfig.LEGION_BRAWL_RANK_UPDATE);
    hear(this, this.askAnew, EventConfig.GAME_RECONNECT);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // Must come before the first tab is chosen, since `choose` looks here to decide whether to ask
    // or only to draw.
    this.asked.clear();
    fillTabs(this.tabs, BOARDS);
    this.tabs.selectedId = 0;
  }

  /** A board may have been lost with the connection. */
  private askAnew() {
    // Forgets both boards, but only the one in view is asked for now; the other follows when its
    // tab is chosen.
    this.asked.clear();
    this.choose(this.tabs.selectedId);
  }

  private choose(index: number) {
    const { type, name, who, value, own } = BOARDS[index];
    this.chosen = type;
    this.bg.setTitle(name);
    this.board.setHeadings(who, value, own);
    // A board kept from earlier stays on the screen until the fresh one arrives; without one, the
    // rows of the other tab must not linger.
    if (!LegionBrawlBoardsPto.getRankData(type)) this.board.clear();
    // Returning to a tab draws what is kept. If its answer is still on the way, `draw` finds no
    // data and leaves the rest to the event.
    if (this.asked.has(type)) this.draw(type);
    else if (type === Rank_Type.LEGION_BRAWL_PERSON)
      LegionBrawlBoardsPto.rpc_server_legion_brawl_person_rank();
    else LegionBrawlBoardsPto.rpc_server_legion_brawl_legion_rank();
    this.asked.add(type);
  }

  private draw(type: Rank_Type) {
    const data = LegionBrawlBoardsPto.getRankData(type);
    // An answer may arrive after the player has moved to the other tab. It stays stored and is
    // drawn on return.
    if (type !== this.chosen || !data) return;
    const { list } = this.board;
    const isOfLegions = type === Rank_Type.LEGION_BRAWL_LEGION;
    // Set before `show`, which fills the rows; undefined means the list's own layout.
    list.itemRender = isOfLegions ? this.legionRow : undefined;
    // The layout decides which of the two components a row has, so the first one found is filled.
    this.board.show(data, type, (node, row) =>
      (node.getComponent(LegionBrawlRankLegionItem) ?? node.getComponent(LegionBrawlRankItem))?.updateData(
        row,
      ),
    );
    list.scrollTo(0);
    this.nodeEmpty.active = !list.numItems;
  }
}
