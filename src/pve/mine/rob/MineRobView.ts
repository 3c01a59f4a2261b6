/*
 * Lists the areas open to robbery and lets the player ask for others. Match info from
 * `MineLogbookPto` goes through `robRows` into caption and area rows, on opening and again
 * whenever it or the player's own mine changes. A refresh that was sent sets `isRefreshing`, which
 * makes the next `rebuild` bring the rows in one by one; while a question is open, `isAsking`
 * holds that back until it closes. The scroll offset is static, so it outlives the view and serves
 * the next one.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Prefab } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { fillList, hear, playClick, setUsable } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { endVisit } from "@/pve/mine/area/endVisit";
import { MineOtherView } from "@/pve/mine/area/MineOtherView";
import type { RobTarget } from "@/pve/mine/protocol";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { MineLogbookPto } from "../MineLogbookPto";
import { MinePto } from "../MinePto";
import { MineRobCaption } from "./MineRobCaption";
import { MineRobItem } from "./MineRobItem";
import { hasLoot, robRows } from "./robRows";

/** Seconds between two rows of a new list. */
const REVEAL = 0.05;

/** The areas that the player may rob. */
export class MineRobView extends Popup {
  /** How far the list was scrolled when it closed last. */
  private static place = 0;

  @BindView(List) private list!: List;
  @BindView(Button) private btnRefresh!: Button;
  @BindView(Label) private lblWait!: Label;

  /** Layout of a caption's row. */
  captionRow!: Prefab;

  /** The player has asked for other areas, which are to appear one by one. */
  private isRefreshing = false;
  /**
   * True while a question of `ask` is open; `reveal` does nothing meanwhile and `closeFun` calls
   * it again.
   */
  private isAsking = false;

  override onEnable() {
    hear(this, this.rebuild, EventConfig.MINE_MATCH_INFO_UPDATE);
    hear(this, this.onAreaUpdate, EventConfig.MINE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => MineLogbookPto.rpc_server_mine_match_info());
    this.rebuild();
    const visited = MinePto.getOhterMineInfo()?.ownerOneId ?? "";
    // Whoever visits one area after another goes on where he was. A guide means those on top.
    if (this.list.ids.includes(visited) && !FeatureLinks.guide?.guiding)
      this.list.scrollView.scrollTo(MineRobView.place);
  }

  override onDisable() {
    super.onDisable();
    MineRobView.place = this.list.scrollView.offset;
  }

  /**
   * Also called by `rebuild`, so that countdown and button follow new match info at once. With a
   * last refresh at 1000, a pause of 30 and a server time of 1010, `left` is 20 and the button is
   * off; at 1030 it is 0 and the button works again.
   */
  override update() {
    const left =
      (MineLogbookPto.getMatchInfo()?.lastRefreshTime ?? 0) +
      MinePto.misc.matchRefreshTime -
      ServerTime.now();
    const isWaiting = left > 0;
    this.lblWait.text = isWaiting ? `${left}秒后刷新` : "";
    // `interactable` equal to `isWaiting` means that the button is in the wrong state, so
    // `setUsable` runs on a change and not on each frame.
    if (this.btnRefresh.interactable === isWaiting) setUsable(this.btnRefresh, !isWaiting);
  }

  /** A refresh may have taken the area off the list that the player visits. */
  override onDestroy() {
    super.onDestroy();
    const visited = ViewManager.Instance.getView(ViewConfig.MINE_OHTER_VIEW);
    const areas = listedAreas();
    // The visit goes on if the open view shows a record, or if there is no match info to judge by.
    if (!(visited instanceof MineOtherView) || visited.getRecordData() || !areas) return;
    if (!areas.some(({ oneId }) => oneId === visited.getOwnId())) endVisit();
  }

  override onClickHandler() {
    playClick();
    const areas = listedAreas();
    if (!areas || PendingCall.holdsUp(MineLogbookPto.rpc_server_mine_match_refresh)) return;
    // Without loot in any area the player has nothing to lose, so no question is asked.
    if (!areas.some(hasLoot)) return void this.refresh();
    this.ask("当前存在可抢夺的资源，是否确认刷新", () => {
      const isRobbing = areas.some(({ oneId }) => MinePto.worksIn(oneId));
      if (isRobbing) this.ask("处于抢夺中的目标将继续保留在列表中", () => !this.refresh());
      // The result is true when a second question follows or the request was not sent, and false
      // once it was.
      return isRobbing || !this.refresh();
    });
  }

  /**
   * Opens a question and marks it as open until it closes. New areas that arrive in between are
   * drawn but not revealed, which `closeFun` makes up for. The dialog may outlast this view, hence
   * the look at `isValid` before rows are touched.
   */
  private ask(text: string, sureFun: () => unknown) {
    this.isAsking = true;
    const closeFun = () => {
      this.isAsking = false;
      if (this.isValid) this.reveal();
    };
    SureTipView.openSureTip({ text, sureFun, closeFun });
  }

  private refresh() {
    const isSent = MineLogbookPto.rpc_server_mine_match_refresh();
    // `||=` keeps a flag that is already set when a further request is not sent.
    this.isRefreshing ||= isSent;
    return isSent;
  }

  private onAreaUpdate(areaId: string) {
    // Updates about other players' areas are dropped here.
    if (areaId === MinePto.getMineInfo()?.ownerOneId) this.rebuild();
  }

  private rebuild() {
    const list = MineLogbookPto.getMatchInfo();
    if (!list) return;
    const rows = robRows(list, MinePto.worksIn);
    // The handler closes over this call's `rows`, so it has to be set anew with each rebuild; an
    // older one would pick layouts by an outdated list.
    this.list.setProviderHandler(this, (index) =>
      "desc" in rows[index] ? this.captionRow : this.list.tmpPrefab,
    );
    // A caption is known by its text and an area by its `oneId`, the same id that `initView` looks
    // for in `list.ids`.
    fillList(
      this.list,
      ListItem,
      known(rows, (row) => ("desc" in row ? row.desc : row.info.oneId)),
      ({ node }, row) => {
        if ("desc" in row) node.getComponent(MineRobCaption)?.updateData(row);
        else node.getComponent(MineRobItem)?.updateData(row);
      },
    );
    if (this.isRefreshing) this.reveal();
    else this.tellGuide();
    this.update();
  }

  /**
   * Hides all rows, then shows them `REVEAL` seconds apart. Clearing the flag first lets it run
   * once for each refresh.
   */
  private reveal() {
    if (!this.isRefreshing || this.isAsking) return;
    this.isRefreshing = false;
    const rows = this.list.content.children;
    for (const row of rows) row.renderable = false;
    // The view's timers, since a row that leaves the list meanwhile loses its own.
    [...rows].forEach((row, i) => {
      this.scheduleOnce(() => Object.assign(row, { renderable: true }), REVEAL * i);
    });
    // The guide hears of the list only after the last row: ten rows appear from 0 to 0.45 s, and
    // the event follows at 0.5 s.
    this.scheduleOnce(() => this.tellGuide(), REVEAL * rows.length);
  }

  private tellGuide() {
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }
}

/**
 * Nearby areas and those of enemies in one new array; undefined means that no match info is there,
 * which callers treat differently from an empty list.
 */
function listedAreas(): RobTarget[] | undefined {
  const list = MineLogbookPto.getMatchInfo();
  return list && [...list.infos, ...list.antiInfos];
}
