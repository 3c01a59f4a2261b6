import { Component } from "@/engine/Component";
import { Mask } from "@/engine/components/Mask";
import { ScrollView } from "@/engine/components/ScrollView";
import { engine } from "@/engine/Engine";
import type { Size } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { standsElse } from "@/foundation/view/noticeOthers";
import type { Id } from "@/foundation/view/things";
import { ListItem } from "./ListItem";
import { ListLayout } from "./ListLayout";
import { ListMoves } from "./ListMoves";
import { ListRows, type Row, sizeOf } from "./ListRows";

type RenderHandler = (row: Node, index: number) => void;
/** The previous index is null at the first selection; when the chosen row is chosen again, it is that row's. */
type SelectHandler = (row: Node, index: number, previous: number | null, byTouch: boolean) => void;
type ProviderHandler = (index: number) => Prefab;

/**
 * Fills a scroll view with rows, or with cells in a grid, of any number: only those in view exist, and they are used
 * again while the list moves. It knows its things by their ids: however they are sorted anew, the choice, the place that
 * the list is scrolled to and a finger on a row stay with the same thing.
 */
export class List extends Component {
  /** Layout of a row; its root's size tells the room that a row takes. */
  tmpPrefab!: Prefab;
  /** Another layout, for a list that shows different things at different times; set it before `numItems`. */
  itemRender: Prefab | undefined;
  /** Units between rows side by side. */
  columnGap = 0;
  /** Units between lines. */
  lineGap = 0;
  /** Units left of the first row. */
  leftGap = 0;
  /** Units above the first row. */
  topGap = 0;
  /** Whether rows that do not fill the list's width lie in its middle. */
  lackCenter = false;
  /** Whether a short last line lies in the middle below the others. */
  centerLast = false;
  /** Whether a touch of the chosen row chooses it again, for rows that act as buttons. */
  repeatEventSingle = false;
  /** Whether something is always chosen: at first the first thing, and when the chosen one has gone, its neighbour. */
  alwaysChosen = false;

  private render: RenderHandler = () => {};
  private select: SelectHandler | undefined;
  private provider: ProviderHandler | undefined;

  private rows = new ListRows((template) => this.createRow(template));
  private templates: Prefab[] = [];
  private shown: readonly Id[] = [];
  private sizes: Size[] = [];
  private layout: ListLayout | undefined;
  private window: Size = { width: 0, height: 0 };
  private chosen = -1;
  private busy = false;
  /** What has to be looked at again: which rows are in view, or also what is in them. */
  private due = { rows: false, fill: false };

  /** Sets what fills a row; rows are filled whenever they come into view. */
  setRenderHandler(target: object, handler: RenderHandler) {
    this.render = handler.bind(target);
  }

  /** Sets what hears of each selection, by the player's touch or by `selectedId`. */
  setSelectHandler(target: object, handler: SelectHandler) {
    if (!this.select) for (const row of this.rows.built) this.listenTo(row);
    this.select = handler.bind(target);
  }

  /** Sets what tells the layout of each row, for lists that mix several. */
  setProviderHandler(target: object, handler: ProviderHandler) {
    this.provider = handler.bind(target);
  }

  /** The node that holds the rows in view, in their order. */
  get content() {
    return this.scrollView.content;
  }

  /** What moves the rows; `stop()` it before setting a place by hand. */
  get scrollView(): ScrollView {
    return this.getComponent(ScrollView)!;
  }

  /**
   * What the rows stand for, each thing told by its id. Setting it fills all rows in view before it returns. A chosen
   * thing that has gone leaves nothing chosen, or its neighbour where `alwaysChosen` says so; nobody is told, since
   * whoever fills the list also shows what hangs on the choice.
   */
  get ids() {
    return this.shown;
  }
  set ids(ids: readonly Id[]) {
    const { templates, sizes, scrollView, seen, layout } = this;
    const moves = new ListMoves(this.shown, ids);
    const held = this.heldBy(moves);
    this.shown = ids;
    this.templates = ids.map((_, i) => this.templateOf(i));
    // A row that grew with its text keeps that size: the list would jump otherwise.
    this.sizes = this.templates.map((one, i) =>
      one === templates[moves.from(i)] ? sizes[moves.from(i)] : sizeOf(one.root.settings),
    );
    const chosen = moves.to(this.chosen);
    // The buttons that act on it are about to mean nothing, or its neighbour.
    if (this.chosen >= 0 && chosen < 0 && !this.repeatEventSingle) engine.touches.ground.change();
    this.chosen =
      chosen < 0 && this.alwaysChosen ? Math.min(Math.max(0, this.chosen), ids.length - 1) : chosen;
    this.rows.follow(moves);
    this.measure();
    const moved = held < 0 ? 0 : this.wayTo(moves.to(held)) - this.wayTo(held, layout);
    const { offset, range } = scrollView;
    scrollView.offset = Math.min(Math.max(offset + moved, Math.min(offset, 0)), range);
    this.refresh(true);
    if (standsElse(seen, this.seen)) engine.touches.ground.renew(this.node);
  }

  /** Number of rows. Setting it is for rows that are known by their places alone. */
  get numItems() {
    return this.shown.length;
  }
  set numItems(count: number) {
    this.ids = Array.from({ length: count }, (_, place) => place);
  }

  /** Number of the chosen row, −1 for none. Setting it tells the select handler, also while the list is hidden. */
  get selectedId() {
    return this.chosen;
  }
  set selectedId(index: number) {
    this.choose(index, false, true);
  }

  /** Chooses a row without telling the select handler. */
  set selectedIdNoCallBack(index: number) {
    this.choose(index, false, false);
  }

  /** Brings a row to the middle of the view, as far as the list goes. */
  scrollTo(index: number, seconds = 0) {
    if (!this.layout || !this.sizes[index]) return;
    const { scrollView, window } = this;
    const goal = () => {
      const { x, y } = this.layout!.place(index);
      const { width, height } = this.sizes[index];
      return scrollView.horizontal ? x + (width - window.width) / 2 : y + (height - window.height) / 2;
    };
    const start = scrollView.offset;
    let before: number;
    do {
      before = scrollView.offset;
      scrollView.scrollTo(goal());
      // Rows may turn out larger once they are filled, and push away the one that is looked for.
    } while (scrollView.offset !== before);
    if (!seconds) return;
    scrollView.offset = start;
    scrollView.scrollTo(before, seconds);
  }

  /** The row in view with this number. */
  getItemByListId(index: number): Node | undefined {
    return this.rows.get(index)?.node;
  }

  /** Fills all rows in view anew. */
  updateAll() {
    this.refresh(true);
  }

  /** Fills one row anew, if it is in view. */
  updateItem(index: number) {
    const row = this.rows.get(index);
    if (!row) return;
    if (this.fill(row, index)) this.measure();
    this.refresh();
  }

  override onLoad() {
    this.scrollView.scrolled.on(() => this.refresh());
  }

  override onEnable() {
    this.refresh();
  }

  override update() {
    const { width, height } = this.content.parent!;
    if (width === this.window.width && height === this.window.height) return;
    this.measure();
    this.refresh();
  }

  override onDestroy() {
    this.rows.destroyIdle();
  }

  /** The rows before the player: the first one, and the one after the last. */
  private get inView(): [first: number, end: number] {
    const { offset, horizontal } = this.scrollView;
    const { width, height } = this.window;
    return this.layout?.inView(offset, offset + (horizontal ? width : height)) ?? [0, 0];
  }

  /** What the player has before him. */
  private get seen() {
    return this.shown.slice(...this.inView);
  }

  /** The thing in view that keeps its place there when the list is sorted anew; −1 for none. */
  private heldBy(moves: ListMoves): number {
    const { chosen } = this;
    const [first, end] = this.inView;
    // Rows that act as buttons are pressed and forgotten.
    if (chosen >= first && chosen < end && !this.repeatEventSingle && moves.to(chosen) >= 0) return chosen;
    // At its beginning a list stays there, so that the player sees what comes first now.
    return this.scrollView.offset > 0 ? moves.calmest(first, end) : -1;
  }

  /** How far along the list a row lies. */
  private wayTo(index: number, layout = this.layout) {
    const place = layout?.place(index);
    return (this.scrollView.horizontal ? place?.x : place?.y) ?? 0;
  }

  private templateOf(index: number) {
    return this.provider?.(index) ?? this.itemRender ?? this.tmpPrefab;
  }

  private createRow(template: Prefab): Row {
    const node = template.create();
    const item = node.getComponent(ListItem);
    if (item) item.list = this;
    const row: Row = { node, template, item, index: -1, chosen: false };
    if (this.select) this.listenTo(row);
    return row;
  }

  /** Only where rows can be chosen: elsewhere a touch is the row's own, as an item cell's, or goes to what lies below. */
  private listenTo(row: Row) {
    row.node.touch.on("end", (touch) => {
      if (touch.inside && (row.index !== this.chosen || this.repeatEventSingle))
        this.choose(row.index, true, true);
    });
  }

  private choose(index: number, byTouch: boolean, tell: boolean) {
    const before = this.chosen;
    this.chosen = this.sizes[index] ? index : -1;
    // Whoever hears of the selection works on the row's node.
    if (!this.rows.get(index)) this.scrollTo(index);
    if (!this.node.activeInHierarchy) this.fillHidden();
    for (const row of this.rows.all) this.mark(row);
    const row = this.rows.get(index);
    const previous = before < 0 ? null : before;
    if (tell && row) this.select?.(row.node, index, previous, byTouch);
  }

  private mark(row: Row) {
    const chosen = row.index === this.chosen;
    if (chosen !== row.chosen) row.item?.itemChoose?.(chosen);
    row.chosen = chosen;
  }

  /** Finds all places anew. */
  private measure() {
    const { content, scrollView, sizes, columnGap, lineGap, leftGap, topGap, lackCenter } = this;
    const { horizontal } = scrollView;
    const { width, height, box } = content.parent!;
    const window = { width, height };
    this.window = window;
    this.layout = new ListLayout(sizes, {
      horizontal,
      window,
      columnGap,
      lineGap,
      leftGap,
      topGap,
      lackCenter,
      centerLast: this.centerLast,
    });
    content.setAnchor(0, 1);
    content.resize(this.layout.size.width, this.layout.size.height);
    if (horizontal) content.y = box.y + height;
    else content.x = box.x;
    // A mask costs four draw calls, and a strip that fits cannot move: rewards in every row of a list need none.
    const mask = content.parent!.getComponent(Mask);
    if (mask && horizontal) mask.enabled = scrollView.range > 0 || content.parent!.children.length > 1;
  }

  /** Lets exactly the rows in view exist; with `fill` all of them are filled anew. */
  private refresh(fill = false) {
    this.due = { rows: true, fill: fill || this.due.fill };
    if (this.node.activeInHierarchy) this.catchUp();
  }

  /** A hidden list makes rows only for a selection, and fills them again when it shows and has its true size. */
  private fillHidden() {
    if (this.busy) return;
    this.due.rows = true;
    this.catchUp();
    this.due.fill = true;
    // A list that goes before it was ever shown does not hear of its end.
    if (!this.stage.loaded) this.rows.destroyIdle();
  }

  private catchUp() {
    if (this.busy) return;
    this.busy = true;
    try {
      // Filling may change sizes, and with them what is in view.
      while (this.due.rows) this.pass();
    } finally {
      this.busy = false;
    }
  }

  private pass() {
    const { rows, templates, content } = this;
    const { fill } = this.due;
    this.due = { rows: false, fill: false };
    if (!this.layout) return;
    const [first, end] = this.inView;
    rows.keep(first, end, templates);
    const held = rows.all.length ? Math.min(...rows.all.map((row) => row.index)) : first;
    let grown = false;
    for (let i = first; i < end; i++) {
      const known = rows.get(i);
      if (known && !fill) continue;
      grown = this.fill(known ?? rows.take(i, templates[i], content), i) || grown;
    }
    rows.settle(first);
    if (grown) this.remeasure(held);
    for (const { node, index } of rows.all) {
      const { x, y } = this.layout.place(index);
      const { width, height } = this.sizes[index];
      node.position = { x: x + node.anchorX * width, y: -y - (1 - node.anchorY) * height };
    }
  }

  /** Finds all places anew; what the player has before them stays where it is. */
  private remeasure(held: number) {
    const before = this.wayTo(held);
    this.measure();
    this.due.rows = true;
    this.scrollView.offset += this.wayTo(held) - before;
  }

  /** Answers whether the row took another size. */
  private fill(row: Row, index: number): boolean {
    if (!row.node.activeInHierarchy) engine.life.loadHidden(row.node);
    try {
      this.render(row.node, index);
    } catch (error) {
      console.error(`row ${index} of ${this.node.path} cannot be filled:`, error);
    }
    this.mark(row);
    const [before, now] = [this.sizes[index], sizeOf(row.node)];
    this.sizes[index] = now;
    return before.width !== now.width || before.height !== now.height;
  }
}
