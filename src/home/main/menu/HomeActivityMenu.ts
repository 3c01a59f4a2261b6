import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, openView, playClick, showDot, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { LegionPto } from "@/legion/LegionPto";
import type { ActivityEntry } from "./ActivityEntry";
import { activityRows } from "./activityRows";
import { ButtonItem } from "./ButtonItem";

/** Greatest number of entries that need no folding. */
const MOST = 6;
/** Units by which the arrow moves the list: five entries. */
const PAGE = 560;

/** The menu at the right of the home screen: shops, gifts and activities that are to be had now. */
export class HomeActivityMenu extends BaseComponent {
  /** The arrow below the last entry in view. */
  @BindView(Button) private more!: Button;
  @BindView() private moreRed!: Node;

  private readonly toggle: ActivityEntry = {
    btnName: "按钮",
    btnImg: "btn_array_retract",
    clickCallback: () => this.fold(),
  };

  private _rightInfos: ActivityEntry[] = [];
  /** What is left of them while the menu is folded. */
  private _smallInfos: ActivityEntry[] = [];
  private _isScale = false;
  /** Server times in seconds at which an entry may have to go. */
  private _timeArr: number[] = [];
  /** The last entry in view when the arrow's red dot was set; nothing when that is to be done anew. */
  private lastSeen: number | undefined;
  /** Whether the arrow has been pressed since the last entry of all was in view, and the list not dragged since. */
  private isLeading = false;

  private get list(): List {
    return this.getComponent(List)!;
  }

  /** The entries in use. */
  private get entries() {
    return this._isScale ? this._smallInfos : this._rightInfos;
  }

  override onLoad() {
    this.list.repeatEventSingle = true;
    this.list.setRenderHandler(this, this.fill);
    this.list.setSelectHandler(this, (_, index) => this.choose(this.entries[index]));
    const dots = new Set(activityRows.flatMap(({ red }) => red ?? []));
    for (const dot of dots) this.setRedCb(dot, "entry", () => this.redraw());
  }

  /** The arrow is red while something waits below it. */
  override update() {
    // Whoever drags the list himself looks at it.
    if (this.list.scrollView.aim === undefined) this.isLeading = false;
    // One that has all but faded tells nobody of its dot.
    const last = this.entries.findLastIndex((_, i) => (this.list.getItemByListId(i)?.opacity ?? 0) > 127);
    if (last === this.lastSeen) return;
    this.lastSeen = last;
    showDot(this.moreRed, ...this.entries.slice(last + 1).map(dotOf));
    if (!this.isLeading || last < this.entries.length - 1) return;
    // The last entry takes the arrow's place: whoever still taps there as before does not mean it.
    this.isLeading = false;
    engine.touches.ground.reveal();
  }

  override onEnable() {
    const news = new Set([EventConfig.FUNC_OPEN, ...activityRows.flatMap((row) => row.news)]);
    hear(this, this._updateRight, ...news);
  }

  /** The arrow leads on to the next entries. */
  override onClickHandler(button: Button) {
    if (button !== this.more) return;
    playClick();
    const { scrollView } = this.list;
    scrollView.scrollTo((scrollView.aim ?? scrollView.offset) + PAGE, 0.15);
    this.isLeading = true;
  }

  /** Lists anew what there is now. */
  _updateRight() {
    const rows = activityRows.filter((row) => row.isShown());
    const entries = rows.map((row) => ({ checkOpen: openLock, ...row, time: row.time?.() }));
    const toggle = rows.length > MOST ? [this.toggle] : [];
    if (!toggle.length) this._isScale = false;
    this._rightInfos = [...entries, ...toggle];
    this._smallInfos = [...entries.filter(({ stays }) => stays), ...toggle];
    this.show();
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.node);
    this._timeArr = rows.flatMap(({ end }) => end?.() ?? []);
    if (this._timeArr.length) this.schedule(this.watch, 1);
    else this.unschedule(this.watch);
  }

  private show() {
    this.list.ids = this.entries.map(({ btnName }) => btnName);
    this.lastSeen = undefined;
    MagicBoxPto.list = this.entries;
  }

  private redraw() {
    this.list.updateAll();
    this.lastSeen = undefined;
  }

  private watch = () => {
    if (this._timeArr.some((end) => end <= ServerTime.now())) this._updateRight();
  };

  private fill(row: Node, index: number) {
    const entry = this.entries[index];
    const cell = row.getComponent(ButtonItem);
    if (entry !== this.toggle) {
      cell?.updateData(entry, [dotOf(entry)], isLocked(entry));
      return;
    }
    const folded = this._isScale ? this._rightInfos.filter((one) => !this._smallInfos.includes(one)) : [];
    cell?.updateData(entry, folded.map(dotOf));
    cell?.turn(this._isScale ? 1 : -1, this._isScale ? "展开" : "收起");
  }

  private fold() {
    this._isScale = !this._isScale;
    this.show();
  }

  private choose({ toView, unLock = "", checkOpen, clickCallback }: ActivityEntry) {
    if (toView) {
      const needsLegion = unLock === UnLockConfig.YZ && !LegionPto.inLegion();
      const refusal = checkOpen?.(unLock) || (needsLegion ? "请先加入军团" : "");
      if (refusal) {
        showTips(refusal);
        return;
      }
      openView(toView);
    } else if (clickCallback) clickCallback();
    else showTips("暂未开启");
    playClick();
  }
}

const isLocked = ({ checkOpen, unLock = "" }: ActivityEntry) => !!checkOpen?.(unLock);

const dotOf = (entry: ActivityEntry) => (isLocked(entry) ? undefined : entry.red);
