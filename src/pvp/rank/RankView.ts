/*
 * Shows one rank board in a popup and keeps it in step with the server. Opening sets title,
 * headings and row layout for the kind, hands over the request for fresh data and shows what is
 * already stored. Later answers arrive as events, and `onBoard` drops those of other kinds. Most
 * boards come from `RankPto`; the ladder of matched fights is put together from `MatchPto` by
 * `ladder`.
 */
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { isSelf } from "@/home/player/isSelf";
import { RankBoard } from "../cells/RankBoard";
import { RankItem } from "../cells/RankItem";
import type { RankRow } from "../cells/rankValue";
import { MatchPto } from "../match/MatchPto";
import { isPlaceholder } from "../placeholders";
import { maneuverRow, powerRow, pveRow, pvpRow, trialRow } from "./kindRows";
import { RankKindItem } from "./RankKindItem";
import { Rank_Type, RankPto, type RankRows } from "./RankPto";

/**
 * The ladder is added by hand, since its rows are not among those that `RankPto` keeps.
 */
type Shown = keyof RankRows | Rank_Type.MATCH;

/** Boards whose rows are of their own make. */
const ROWS: { [T in Shown]?: Prefab } = {
  [Rank_Type.FORCE]: powerRow,
  [Rank_Type.PVE]: pveRow,
  [Rank_Type.PVP]: pvpRow,
  [Rank_Type.TRIAL]: trialRow,
  [Rank_Type.MANEUVER]: maneuverRow,
};

/** What a board ranks by, where that is not a score; the ladder of matched fights has nothing but its places. */
const HEADINGS: { [T in Shown]?: string } = {
  [Rank_Type.FORCE]: "战力",
  [Rank_Type.PVE]: "进度",
  [Rank_Type.PVE_ADVENTURE]: "进度",
  [Rank_Type.TRIAL]: "进度",
  [Rank_Type.DEFENSE_PAVILION]: "进度",
  [Rank_Type.ALIEN_INVADE]: "伤害",
  [Rank_Type.MATCH]: "",
};

/** One rank board, of the kind that it is opened with. */
export class RankView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;

  private type: Shown = Rank_Type.FORCE;

  override onEnable() {
    hear(this, this.onBoard, EventConfig.UPDATE_RANK_INFO);
    // The ladder has an event of its own, which names no kind, so the kind is supplied here.
    hear(this, () => this.onBoard(Rank_Type.MATCH), EventConfig.UPATE_MATCH_RANK_LIST);
  }

  override initView(entry?: ViewInfo, type: Shown = Rank_Type.FORCE) {
    super.initView(entry, type);
    // Has to be set before `onBoard` runs, which compares against it, and before rows are filled.
    this.type = type;
    this.bg.setTitle(tableRow<{ name: string }>(TableConfig.INFO_RANK, type)?.name ?? "");
    // `??` keeps the ladder's empty heading; `||` would replace it with the word for a score.
    this.board.setHeadings("玩家", HEADINGS[type] ?? "积分");
    this.board.list.itemRender = ROWS[type];
    // The request is chosen by kind, because the ladder is asked for through `MatchPto` and the
    // others through `RankPto`.
    this.keepFresh(() => {
      if (type === Rank_Type.MATCH) MatchPto.rpc_server_match_rank();
      else RankPto.rpc_server_fetch_rank_info(type);
    }, EventConfig.FORCE_UPDATE);
    // Shows a stored board at once without waiting for the answer. If there is none, the board is
    // cleared, so nothing of a kind shown before remains.
    this.onBoard(type);
    this.board.list.scrollTo(0);
    EventManager.Instance.emit(EventConfig.OPEN_RANK_MISSION);
  }

  private onBoard(arrived: Rank_Type) {
    const { type } = this;
    // One event serves all the boards of `RankPto`, so an answer for another kind must not touch
    // this one.
    if (arrived !== type) return;
    const rank = type === Rank_Type.MATCH ? ladder() : RankPto.getRank(type);
    if (rank) this.board.show<RankRow>(rank, type, (node, row) => this.fill(node, row));
    else this.board.clear();
  }

  private fill(node: Node, row: RankRow) {
    // Rows of the common make need to be told the kind; those from `ROWS` know theirs by class.
    // Whichever component the node lacks is skipped by `?.`.
    node.getComponent(RankItem)?.updateData(row, this.type);
    node.getComponent(RankKindItem)?.updateData(row);
  }
}

/**
 * The ladder of matched fights as a board, once it has come; a player below its end has the rank that the challengers'
 * list told.
 */
function ladder() {
  const board = MatchPto.rankList;
  // Placeholders mean that no answer has come. An empty list contains none, so it passes and is
  // shown as an empty board.
  if (board.some(isPlaceholder)) return undefined;
  const own = board.find(({ uid }) => isSelf(uid));
  // Without an own row the place comes from `rankNo`, for example 1200, which the board then words
  // as "1000+". If that is unknown too, -1 reads as not ranked.
  return { board, mine: own ?? { name: "", rankOrder: MatchPto.rankNo ?? -1 } };
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    RANK: RankView;
  }
}
