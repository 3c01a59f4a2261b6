/*
 * Shows legions by falling force, a page at a time, from the general list or from the last search.
 * The query decides which of the two entries reads, so showList sets it before sorting. List
 * answers arrive through showAnswer and showList, updates of single legions go straight to sort,
 * and both paths end in turnTo, which limits the page, cuts out its entries and fills the rows.
 * Those entries are kept in shown, for applying and for finding the reader's place after the next
 * sort.
 */
import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { getInt64 } from "@/foundation/text/NumberText";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, openView, playClick, setUsable } from "@/foundation/view/habits";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import type { LegionEntry } from "../protocol";
import { applyTo } from "./applying";
import { LegionItem } from "./LegionItem";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** The legions that a player may apply to, a page at a time. */
export class LegionListView extends BaseView {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView() private nodeNum!: Node;
  @BindView(Label) private quaLabel!: Label;
  @BindView(EditBox) private editName!: EditBox;
  @BindView(Button) private btnSub!: Button;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Button) private btnApply!: Button;
  @BindView(Button) private btnCreate!: Button;
  @BindView(Button) protected btnSearch!: Button;

  /**
   * Never below 1, since sort and turnTo divide by it.
   */
  private perPage = 1;
  /** From 0. */
  private page = 0;
  /** What the shown list was searched for; "" for the general list. */
  private query = "";
  private shown: LegionEntry[] = [];

  private get entries() {
    return this.query ? LegionJoiningPto.searchList : LegionJoiningPto.legionList;
  }

  override onLoad() {
    super.onLoad();
    const { node, tmpPrefab, lineGap } = this.list;
    const rowHeight = tmpPrefab.root.settings.height ?? 0;
    // The first row needs its height alone, each further one a gap as well. A list of 500 with
    // rows of 92 and gaps of 10 gives 1 + floor(408 / 102) = 5.
    this.perPage = Math.max(1, 1 + Math.floor((node.height - rowHeight) / (rowHeight + lineGap)));
    // Clearing the name goes back to the cached general list without asking the server.
    this.editName.ended.on(() => {
      if (!this.editName.text) this.showList("");
    });
  }

  override onEnable() {
    hear(this, this.showAnswer, EventConfig.LEGION_LIST_UPDATE);
    hear(this, this.sort, EventConfig.LEGION_ITEM_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // Needed although showList can begin anew itself: it does so only for a changed query, and a
    // view opened again with "" would keep its old page.
    this.begin();
    this.showList("");
    // The query is read when the request is made, so a refresh asks for the list that is shown by
    // then.
    this.keepFresh(() => LegionJoiningPto.rpc_server_legion_search({ name: this.query }));
  }

  override onClickHandler(button: Button) {
    const name = this.editName.text;
    if (button === this.btnApply) applyTo(this.shown);
    else if (button === this.btnCreate) openView(ViewConfig.LEGION_CREATE);
    else if (button === this.btnSub) this.turnTo(this.page - 1);
    else if (button === this.btnAdd) this.turnTo(this.page + 1);
    else if (name !== this.query) LegionJoiningPto.rpc_server_legion_search({ name });
    playClick();
  }

  /** What was searched for is no longer asked once the player has cleared the name. */
  private showAnswer(query: string) {
    if (!query || this.editName.text) this.showList(query);
  }

  private showList(query: string) {
    // Compared before the query is overwritten. A new query starts at the first page, while a
    // fresh answer to the same one keeps the reader's place.
    if (query !== this.query) this.begin();
    this.query = query;
    // With no list yet, nothing is drawn, and nodeEmpty cannot claim that there are no legions.
    if (this.entries) this.sort();
  }

  private begin() {
    this.page = 0;
    this.shown = [];
  }

  /** The page stays while a legion of it is still there; otherwise the player reads on where they stand now. */
  private sort() {
    const { entries = [], shown, perPage, page } = this;
    // Sorts the very array that LegionJoiningPto holds, which is why turnTo finds the same order
    // when it reads entries again.
    entries.sort((a, b) => getInt64(b.lsi.totalForce) - getInt64(a.lsi.totalForce));
    const ids = entries.map(idOf);
    // At five to a page, shown legions now at places 4 and 6 give pages 0 and 1, so a reader on 1
    // stays. At 11 and 12 both give 2, and the reader moves there. If none is left, the old page
    // goes to turnTo.
    const places = shown.map((entry) => ids.indexOf(idOf(entry))).filter((place) => place >= 0);
    const pages = places.map((place) => Math.floor(place / perPage));
    this.turnTo(pages.includes(page) ? page : (pages[0] ?? page));
  }

  private turnTo(page: number) {
    const { entries = [], perPage } = this;
    const pages = Math.ceil(entries.length / perPage);
    // The outer Math.max matters for an empty list: pages is 0, the inner result is -1, and the
    // page must still be 0.
    this.page = Math.max(0, Math.min(page, pages - 1));
    this.nodeNum.active = pages > 0;
    this.quaLabel.text = `${this.page + 1}/${pages}`;
    setUsable(this.btnSub, this.page > 0);
    setUsable(this.btnAdd, this.page < pages - 1);
    this.shown = entries.slice(this.page * perPage, (this.page + 1) * perPage);
    const shown = known(this.shown, idOf);
    // The button is tied to the ids of this page, so that a touch meant for the former legions
    // does not apply to new ones.
    noticeOthers(this.btnApply.node, shown.ids);
    fillList(this.list, LegionItem, shown, (row, entry) => row.updateData(entry), this.nodeEmpty);
  }
}

/**
 * Legions are matched by id because an answer brings new objects for the same legions.
 */
const idOf = ({ lsi }: LegionEntry) => lsi.legionId;
