import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { Rank_Type } from "../Rank_Type";
import { RankItem } from "./RankItem";
import { PODIUM_PLACES, RankPodium } from "./RankPodium";
import { placeText, type RankRow, rankValue } from "./rankValue";

/** A whole board: podium, the rows from the fourth on, and the player's own line. */
export class RankBoard extends BaseComponent {
  @BindView(RankPodium) private podium!: RankPodium;
  /** Give it another `itemRender`, and `show` a `fill`, for rows of another make. */
  @BindView(List) list!: List;
  @BindView(Label) private lblWho!: Label;
  @BindView(Label) private lblValue!: Label;
  @BindView(Label) private lblMine!: Label;
  @BindView(Label) private lblMyRank!: Label;
  @BindView(Label) private lblMyScore!: Label;

  /** Names who is ranked and by what, and the own line, where that is not players by their score. */
  setHeadings(who: string, value: string, own = "我的排行：") {
    this.lblWho.text = who;
    this.lblValue.text = value;
    this.lblMine.text = own;
  }

  /** Shows a board of this kind. */
  show<Row extends RankRow>(
    { board, mine }: { board: readonly Row[]; mine: Row },
    type: Rank_Type,
    fill = (node: Node, row: Row) => node.getComponent(RankItem)?.updateData(row, type),
  ) {
    const others = board.slice(PODIUM_PLACES);
    this.podium.show(board, type);
    fillList(this.list, ListItem, knownBy(others, "name"), ({ node }, row) => fill(node, row));
    this.list.node.active = others.length > 0;
    this.lblMyRank.text = placeText(mine.rankOrder, type);
    this.lblMyScore.text = rankValue(mine, type);
  }

  /** Shows nothing, while a board is on its way. */
  clear() {
    this.podium.clear();
    this.list.node.active = false;
    this.lblMyRank.text = this.lblMyScore.text = "";
  }
}
