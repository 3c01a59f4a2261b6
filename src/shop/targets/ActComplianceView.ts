/*
 * Draws the running theme of the compliance activity from `ActivityTargetPto`, which holds the
 * state; the view itself remembers just the theme it last drew. News of the activity, a chosen tab
 * and the return of the screen lead to `show`, which fills both pages again or ends the view once
 * nothing runs. Claims and purchases are not handled here: the rows send them through
 * `ActivityTargetPto`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, playClick, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { List } from "@/foundation/widget/list/List";
import { fillTabs, type Tab } from "@/foundation/widget/tabs/fillTabs";
import { ActComGiftItem } from "./ActComGiftItem";
import { ActComTaskitem } from "./ActComTaskitem";
import { ActivityTargetPto } from "./ActivityTargetPto";
import type { Target } from "./protocol";

/**
 * The order matters: `show` takes index 0 for the goals and index 1 for the packs.
 */
const TABS: Tab[] = [
  { name: "达标奖励", dot: RedDotConfig.COMLIANCE_TASK },
  { name: "达标礼包", dot: RedDotConfig.COMLIANCE_GIFT },
];

/** The compliance activity: the theme that runs, with a page of its goals and one of its packs. */
export class ActComplianceView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(Label) private lblSlogan!: Label;
  @BindView(Button) private btnTheme!: Button;
  @BindView(SpriteExtends) private imgGo!: SpriteExtends;
  @BindView(List) private tabs!: List;
  @BindView(List) private taskList!: List;
  @BindView(List) private giftList!: List;

  /** The theme that it shows. */
  private actId = 0;

  /**
   * Without `viewInfo` the view has not been set up yet, and the first drawing is left to
   * `initView`.
   */
  override onEnable() {
    hear(this, this.show, EventConfig.DABIAO_ACT_UPDATE);
    // Progress is made on other screens, while this one is hidden.
    if (this.viewInfo) this.scheduleOnce(() => this.show());
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // Set before anything is drawn, or the first `show` would take the running theme for a change
    // from 0 and close the dependents.
    this.actId = ActivityTargetPto.actId;
    fillTabs(this.tabs, TABS);
    whenChosen(this.tabs, () => this.show());
    // The choice comes after the listener is in place, so that it can lead to the first `show`.
    this.tabs.selectedId = 0;
  }

  override updateARedPointNum() {
    this.tabs.updateAll();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnTheme) JumpViewUtils.gotoView(ActivityTargetPto.theme?.jumpId ?? 0);
  }

  private show() {
    const { isOpen, actId, theme, endTime, curVal, targets, packs } = ActivityTargetPto;
    // A theme without a table row ends the view too, since its pictures come from that row.
    if (!isOpen || !theme) return this.end();
    // Nobody pays for the packs of the theme before.
    if (actId !== this.actId) this.closeDependents();
    this.actId = actId;
    this.imgScene.loadSpriteFrame(`${UrlConfig.ACTIVITY_PATH}/${theme.topImg}`);
    this.imgGo.loadSpriteFrame(theme.goImg, UrlConfig.ACTIVITY_ATLAS);
    this.lblTime.countTo(endTime);
    this.lblSlogan.text = `当前进度：${curVal}`;
    // Both lists are filled on each pass and the tab just decides which is visible, so switching
    // needs no other data.
    this.taskList.node.active = this.tabs.selectedId === 0;
    this.giftList.node.active = this.tabs.selectedId === 1;
    const sortOf = ({ rewardId }: Target) => ActivityTargetPto.getTaskTabel(rewardId)?.sort ?? 0;
    // Open goals (0) come before claimed ones (1), then the table's `sort` decides: claimed with
    // sort 1, open with 3 and open with 2 become open 2, open 3, claimed 1. `toSorted` copies, so
    // the shared `targets` keep the server's order.
    const goals = targets.toSorted((a, b) => a.drawed - b.drawed || sortOf(a) - sortOf(b));
    fillList(this.taskList, ActComTaskitem, knownBy(goals, "rewardId"), (row, goal) => row.updateData(goal));
    fillList(this.giftList, ActComGiftItem, knownBy(packs.all, "giftId"), (row, pack) =>
      row.updateData(pack),
    );
  }
}
