import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, whenChosen } from "@/foundation/view/habits";
import { knownBy, type Shown } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";

/** Width of a tab with a lettered picture. */
export const TAB_WIDTH = 240;

/** Base of the dialogs with two lettered tabs over one list: reports, records, rewards. */
export abstract class TwoTabsView<Row> extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(List) private listRecord!: List;
  @BindView() private nodeEmpty!: Node;

  /** The tabs' pictures in the atlas of matched fights, and the red-dot paths that they follow. */
  protected abstract readonly tabs: { picture: string; red?: string }[];

  /** Whether the server has still to answer with the rows. */
  private isAwaiting = false;

  /** The rows under a tab. */
  protected abstract rowsOf(tab: number): Shown<Row>;

  /** Fills a row of the list. */
  protected abstract fill(node: Node, row: Row, tab: number): void;

  /** The player has what the server knows before him. */
  protected onSeen(_tab: number): void {}

  override onLoad() {
    super.onLoad();
    this.itemTap.repeatEventSingle = true;
    whenChosen(this.itemTap, (tab, previous) => this.onTab(tab, previous));
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillList(this.itemTap, FightTypeTapItem, knownBy(this.tabs, "picture"), (tab, { picture, red = "" }) => {
      tab.updateDate(picture, UrlConfig.MATCH_ATLAS, TAB_WIDTH);
      tab.bindRed(red);
    });
    this.itemTap.selectedId = 0;
  }

  /** Asks the server for the rows, which `showRows` then shows. */
  protected askForRows(request: () => void) {
    this.keepFresh(() => {
      this.isAwaiting = true;
      request();
    });
  }

  /** Shows what has come: an answer under the tab that the player has chosen meanwhile, news under the first one. */
  protected showRows() {
    const tab = this.isAwaiting ? this.itemTap.selectedId : 0;
    this.isAwaiting = false;
    this.itemTap.selectedId = tab;
  }

  /** Fills the rows that show anew, in their places. */
  protected updateRows() {
    this.listRecord.updateAll();
  }

  private onTab(tab: number, previous: number | null) {
    fillList(this.listRecord, ListItem, this.rowsOf(tab), ({ node }, row) => this.fill(node, row, tab));
    const hasRows = this.listRecord.numItems > 0;
    this.nodeEmpty.active = !hasRows && !this.isAwaiting;
    this.listRecord.node.active = hasRows;
    if (tab !== previous) this.listRecord.scrollTo(0);
    if (!this.isAwaiting) this.onSeen(tab);
  }
}
