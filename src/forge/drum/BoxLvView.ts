/*
 * Shows the forge's chances at its present and next grade, and lets the player pay for a stage,
 * raise the grade or shorten the wait. The state comes from ForgeUpgradesPto and BoxLevel, and
 * clicks go back as requests or open a further view. A full redraw follows each BOX_LV_UPDATE,
 * while showTime runs every second to move the clock and to notice the end of the wait. Which
 * buttons stand there depends on boxType alone or together with advertisement support and the
 * grade.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { fillList, hear, openView, playClick, showDot, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AdButton } from "@/foundation/widget/AdButton";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { LegionHelpPto } from "@/legion/daily/LegionHelpPto";
import { LegionPto } from "@/legion/LegionPto";
import { playAd, skipsAds } from "@/shop/cards/ads";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { ALONE, BESIDE, OddsColumn } from "../draws/OddsColumn";
import { BoxLevel } from "./BoxLevel";
import { BoxLockItem } from "./BoxLockItem";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";
import { FORGE_AD } from "./rows";
import { UpType } from "./UpType";

/** Where the button of the hourglasses stands when that of the advertisement is there too. */
const SPEED_X = -195;

/**
 * The table pairs each rate with its quality, and the column takes the rates alone. A level
 * without a row gives an empty list.
 */
const ratesAt = (level: number) =>
  ForgeUpgradesPto.getBoxLvTabel(level)?.qualityRate.map(([rate]) => rate) ?? [];

/** The forge's level: its chances and those of the next, the way there, and what sales may bring besides. */
export class BoxLvView extends Popup {
  @BindView() private nowBg!: Node;
  @BindView(Label) private nowLv!: Label;
  @BindView(OddsColumn) private lb0!: OddsColumn;
  @BindView() private nextNode!: Node;
  @BindView(Label) private nextLv!: Label;
  @BindView(OddsColumn) private lb1!: OddsColumn;
  @BindView() private max!: Node;
  @BindView(List) private list!: List;
  @BindView(Label) private time!: Label;
  @BindView(ResItem) private timeIcon!: ResItem;
  @BindView(Button) private btnBuy!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnSpeed!: Button;
  @BindView(AdButton) private btnAd!: AdButton;
  @BindView(Button) private btnHelp!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private red!: Node;
  @BindView() private speedRed!: Node;

  /** Whether the player has watched the time run. */
  private isCounting = false;

  override onLoad() {
    super.onLoad();
    Object.assign(this.cost, { color: "#FFFFFF", shortColor: "#F54646" });
  }

  override onEnable() {
    // BoxLevel emits this after it has stored the level and judged what the next one waits for, so
    // redraw reads the new state.
    hear(this, this.redraw, EventConfig.BOX_LV_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.timeIcon.setResType(ForgeUpgradesPto.boxOtherTabel.speedUpItemId);
    this.timeIcon.hidePlusBtn();
    // The numbers are handed over as a function, so that the count and the wait are read when the
    // button asks for them and not frozen at opening.
    this.btnAd.follow(
      () => ({
        left: RewardAdHandler.getAdLeftPlayCnt(FORGE_AD),
        count: -1,
        wait: RewardAdHandler.getAdCdWithSec(FORGE_AD),
      }),
      offerAdvertisement,
    );
    this.initRedInfo(entry?.redDot);
    this.redraw();
    this.schedule(this.showTime, 1);
    this.keepFresh(() => ForgeUpgradesPto.rpc_server_mbox_grade());
  }

  override updateARedPointNum() {
    // Both marks share one dot, because BoxLevel lights it for either case: a held hourglass
    // during the wait, or enough items for the next stage.
    for (const mark of [this.red, this.speedRed]) showDot(mark, RedDotConfig.BOX_LV);
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private redraw() {
    const { boxGrade, boxType } = ForgeUpgradesPto;
    this.showButtons();
    // The buttons are set even before a grade is known, but the columns and the clock's first text
    // need one.
    if (!boxGrade) return;
    const { grade } = boxGrade;
    const isMax = boxType === UpType.MAX;
    // At the highest grade there is no next column, so the present one takes the place and width
    // meant for standing alone.
    const { width, x } = isMax ? ALONE : BESIDE;
    this.nowBg.x = x;
    this.nowLv.text = `当前等级:${grade}${isMax ? "(已满级)" : ""}`;
    this.lb0.show(ratesAt(grade), width);
    this.max.active = isMax;
    this.time.node.active = !isMax;
    this.nextNode.active = !isMax;
    this.nextLv.text = `下一等级:${grade + 1}`;
    if (!isMax) this.lb1.show(ratesAt(grade + 1), width);
    // Every row of the table gets a cell, locked or not. BoxLockItem decides that from the grade,
    // so a new level also needs the list filled again.
    const keys = Object.keys(wholeTable(TableConfig.INFO_BOX_SELL_RANK_REWARD));
    fillList(this.list, BoxLockItem, keys, (cell, key) => cell.updateData(key));
    this.showTime();
  }

  private showButtons() {
    const { boxGrade, boxType, boxOtherTabel } = ForgeUpgradesPto;
    const isWaiting = boxType === UpType.SPEED;
    const help = tableRow<{ helpGrade: number }>(TableConfig.INFO_LEGION_HELP_MISC, 1);
    this.cost.show(boxOtherTabel.upstageCostItemId, BoxLevel.row?.costAmount ?? 0);
    // One button serves two types. If a row asks for stage 5, stage 3 is STAGE and the click pays
    // for another; at stage 5 the type is UP and the click raises the grade.
    this.btnBuy.node.active = boxType === UpType.UP || boxType === UpType.STAGE;
    this.timeIcon.node.active = isWaiting;
    this.btnSpeed.node.active = isWaiting;
    this.btnSpeed.node.x = ClientConfig.isSupportAds ? SPEED_X : 0;
    this.btnAd.node.active = isWaiting && ClientConfig.isSupportAds;
    // Help is offered only during a wait and from helpGrade on: with a helpGrade of 3 it is absent
    // at grade 2 and there at grade 3. A missing row sets no lower bound.
    this.btnHelp.node.active = isWaiting && (boxGrade?.grade ?? 0) >= (help?.helpGrade ?? 0);
    NodeUtils.setGray(this.btnHelp.node, boxGrade?.legionHelpFlag === 1);
    // A guide may wait for either button.
    EventManager.Instance.emit(EventConfig.VIEW_NODE_POS_UPDATE, this.btnBuy.node);
    for (const { node } of [this.btnBuy, this.btnSpeed])
      EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, node);
  }

  /** The time that is left, or that the next level would take. At its end the view makes room for the drum. */
  private readonly showTime = () => {
    // One second is taken off so that 0 is the last second still running. With an endTime of 100,
    // the time 99 leaves 0 and runs on, while 100 leaves -1 and has ended.
    const left = (ForgeUpgradesPto.boxGrade?.endTime ?? 0) - 1 - ServerTime.now();
    // The type changes only when a level is taken in, so it can still be SPEED after the time is
    // over. Hence both are tested.
    const isRunning = left >= 0 && ForgeUpgradesPto.boxType === UpType.SPEED;
    this.time.text = `所需时间:${getTimeDesc(isRunning ? left : (BoxLevel.row?.deadlint ?? 0), TimeType.TIME_2)}`;
    // Only a change from running to not running counts as the end, so a view opened when no wait
    // runs stays open. A new level that arrives early ends the count too, through redraw.
    const hasEnded = this.isCounting && !isRunning;
    // Stored before end is called, so that a further showTime does not see the same end again.
    this.isCounting = isRunning;
    if (hasEnded) this.end();
  };

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnBuy) {
      // The button is shown for UP and STAGE only, so whatever is not UP here pays for a stage.
      if (ForgeUpgradesPto.boxType === UpType.UP) ForgeUpgradesPto.boxGradeUp();
      else ForgeUpgradesPto.boxStageUp();
    }
    if (button === this.btnSpeed && ItemPto.checkItemEnough(ForgeUpgradesPto.boxOtherTabel.speedUpItemId, 1))
      openView(ViewConfig.BOX_TIME);
    if (button === this.btnHelp) askLegion();
    if (button === this.btnTips) showRules(TextConfig.BOX_LV);
  }
}

/** Who holds a card need not watch it. */
function offerAdvertisement() {
  // Nothing new is begun while an earlier attempt to shorten the wait still holds things up. After
  // that, whoever skips advertisements gets the gain without the popup that offers advertisement
  // or price.
  if (ForgeUpgradesPto.hurry.holdsUp()) return;
  if (skipsAds()) playAd(FORGE_AD);
  else openView(ViewConfig.BOX_AD_TIME);
}

function askLegion() {
  if (!LegionPto.inLegion()) {
    showTips("未加入军团，无法请求协助");
    return;
  }
  const tell = () => showTips("已向军团发起协助");
  // Help that was already asked for only repeats the message and sends nothing. Otherwise the
  // message is left to PendingCall and comes only if the request went out.
  if (ForgeUpgradesPto.boxGrade?.legionHelpFlag) tell();
  else if (LegionHelpPto.rpc_server_legion_help_send_help()) PendingCall.afterLast(tell);
}
