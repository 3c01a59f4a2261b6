/*
 * Shows one kind of soldiers and sends the player's requests for it: to unlock, to select and to
 * train. Drawing starts from the record that SoldierPto gives, and for an unlocked kind below its
 * highest level it goes on to ask what the next training would change. That answer comes back as
 * an event and replaces the single values with pairs of now and next. A request does not change
 * the page by itself; it is drawn again when a soldier update or a reconnection is announced.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { fillList, follow, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { soldierBody } from "../cells/MilitaryPicture";
import { UnlockState } from "../MilitaryConst";
import type { SoldierPreview, SoldierRecord } from "../protocol";
import type { SoldierRow } from "../rows";
import { SoldierNews } from "../SoldierNews";
import { SoldierPto } from "../SoldierPto";
import { unlockGoalOf, unlockTexts } from "../soldierUnlock";
import { MilitaryPage } from "./MilitaryPage";
import { SoldierUpgradeItem } from "./SoldierUpgradeItem";

/** The page of a kind of soldiers: unlocking, training, and selecting it to fight. */
export class SoldierPage extends MilitaryPage {
  @BindView(SpriteExtends) private imgBody!: SpriteExtends;
  @BindView(ProgressBar) private barExp!: ProgressBar;
  @BindView() private nodeTraining!: Node;
  @BindView() private tagMax!: Node;
  @BindView(List) private listItems!: List;
  @BindView(Button) private btnMuilty!: Button;
  @BindView() private iconCheck!: Node;
  @BindView(Label) private lblMuilty!: Label;
  @BindView(Button) private btnLevelUp!: Button;
  @BindView() private redTrain!: Node;
  @BindView(Button) private btnActive!: Button;
  @BindView(Button) private btnUnlock!: Button;

  /** Ids of the training items. */
  private upgradeItems: number[] = [];
  /** Whether one training spends `muiltyNum` items. */
  private muiltyUpgrade = false;
  private muiltyNum = 1;

  /** The item and the count that the next training spends. */
  private get training(): [itemId: number, count: number] {
    // Reads the list's selectedId as an index into upgradeItems, so a row must be chosen by then.
    // With a muiltyNum of 10 the count is 10 while the switch is on and 1 while it is off.
    // Preview, check and training all take this pair, so they agree.
    return [this.upgradeItems[this.listItems.selectedId], this.muiltyUpgrade ? this.muiltyNum : 1];
  }

  override onLoad() {
    this.upgradeItems = SoldierPto.trainingItems;
    // Without the row or its number this falls to 1, and then the switch makes no difference to
    // the count.
    this.muiltyNum = tableRow<{ batchExpNum: number }>(TableConfig.INFO_SOLDIER_MISC, 1)?.batchExpNum ?? 1;
    this.lblMuilty.text = `训练${this.muiltyNum}次`;
    // onItemChosen has a branch for a press on the row that is chosen already, so such a press
    // must be reported too; and the training pair needs a chosen row.
    this.listItems.repeatEventSingle = true;
    this.listItems.alwaysChosen = true;
    this.listItems.setSelectHandler(this, this.onItemChosen);
  }

  override onEnable() {
    const events = EventManager.Instance;
    // The answer to askPreview arrives by this event, not as a return value.
    events.on(EventConfig.SOLDIER_UPGRADE_PREVIEW, this.onPreview, this);
    events.on(EventConfig.ITEM_UPDATE, this.onItems, this);
    follow(this, this.draw, EventConfig.SOLDIER_INFO_UPDATE, EventConfig.GAME_RECONNECT);
  }

  protected draw() {
    const row = SoldierPto.getSoldierTable(this.id);
    if (!row) return;
    const record = SoldierPto.recordOrLocked(this.id);
    const isUnlocked = record.unlockState === UnlockState.Unlocked;
    // A row without maxLv counts as having one level, so grade 1 is already its highest.
    const isHighest = record.grade >= (row.maxLv ?? 1);
    this.imgBody.loadSpriteFrame(soldierBody(row));
    this.lblDesc.text = row.desc;
    this.showValue(this.hp, record.hp);
    this.showValue(this.attack, record.attack);
    this.showBonus(row.buff, record.grade);
    this.showFacts(["攻击范围", row.attackRange], ["移动速度", row.speed]);
    this.showExperience(row, record, isHighest);
    this.showLock(isUnlocked ? undefined : conditionOf(row, record));
    this.tagMax.active = isHighest;
    this.nodeTraining.active = !isHighest;
    // Ready and Unlocked exclude each other, so unlocking is never offered together with selecting
    // or training.
    offer(this.btnUnlock, record.unlockState === UnlockState.Ready);
    offer(this.btnActive, isUnlocked && this.id !== SoldierPto.chooseSid);
    offer(this.btnLevelUp, isUnlocked && !isHighest);
    // While the kind is locked or at its highest level no preview is asked, and the single values
    // drawn above stay.
    if (isUnlocked && !isHighest) this.showTraining();
  }

  private showExperience({ needExp }: SoldierRow, { grade, exp }: SoldierRecord, isHighest: boolean) {
    const need = getFloorValue(grade, needExp) ?? 1;
    // At the highest level the bar is full whatever exp the record holds: a need of 200 gives
    // 200/200 and progress 1. Below it, an exp of 50 gives 50/200 and 0.25.
    const gathered = isHighest ? need : exp;
    this.lblLv.text = `等级${grade}`;
    this.barExp.progress = gathered / need;
    this.barExp.node.getComponentInChildren(Label)!.text = `${gathered}/${need}`;
  }

  private showTraining() {
    this.markTraining();
    fillList(this.listItems, SoldierUpgradeItem, this.upgradeItems, (cell, itemId) =>
      cell.updateData(itemId, ItemPto.getItemCounts(itemId)),
    );
    // Comes after the list is filled, since the request reads its selected row. A redraw needs it
    // again, having just put single values over the earlier preview.
    this.askPreview();
  }

  private onItemChosen(cell: Node, index: number, previous: number | null) {
    const itemId = this.upgradeItems[index];
    // A second press on the same row opens the item itself; another row changes what training
    // would spend.
    if (index === previous) JumpViewUtils.clickItemShowView(itemId, ItemPto.getItemCounts(itemId), cell);
    else this.askPreview();
  }

  /**
   * Asks no new preview: the request names an item and a count of 1 or muiltyNum, and neither
   * depends on how many are held.
   */
  private onItems() {
    this.listItems.updateAll();
    this.markTraining();
  }

  /** Also while the chosen item has run out: the list shows which others are left. */
  private markTraining() {
    this.redTrain.active = SoldierNews.checkSoldierCostItem();
  }

  private askPreview() {
    SoldierPto.rpc_server_soldier_upgrade_preview(this.id, ...this.training);
  }

  private onPreview(preview: SoldierPreview, sid: number) {
    // The page may have turned to another kind since the request, and a late answer would put the
    // former kind's values on it.
    if (sid !== this.id) return;
    const { oldLevel, newLevel, oldHp, newHp, oldAttack, newAttack } = preview;
    this.showValue(this.hp, oldHp, newHp);
    this.showValue(this.attack, oldAttack, newAttack);
    this.showBonus(SoldierPto.getSoldierTable(this.id)?.buff, oldLevel, newLevel);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnUnlock) SoldierPto.rpc_server_soldier_item_unlock(this.id);
    else if (button === this.btnActive) SoldierPto.rpc_server_soldier_select(this.id);
    else if (button === this.btnMuilty) this.switchMuilty();
    else if (ItemPto.checkItemEnough(...this.training))
      SoldierPto.rpc_server_soldier_upgrade(this.id, ...this.training);
  }

  private switchMuilty() {
    this.muiltyUpgrade = !this.muiltyUpgrade;
    this.iconCheck.active = this.muiltyUpgrade;
    this.askPreview();
  }
}

/** Shows or hides a button, and tells a guide that may be waiting for it. */
function offer({ node }: Button, isOffered: boolean) {
  node.active = isOffered;
  EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, node);
}

/**
 * Texts for a kind that is not unlocked. A goal with an itemId is measured by the items held, one
 * without by the unlock data for its cond. isMet follows the record's state and not the two
 * numbers, so the colour changes together with the offer of btnUnlock.
 */
function conditionOf(row: SoldierRow, { unlockState }: SoldierRecord) {
  const goal = unlockGoalOf(row);
  // Still an object, because showLock takes undefined to mean unlocked.
  if (!goal) return { caption: "", progress: "" };
  const have = goal.itemId ? ItemPto.getItemCounts(goal.itemId) : SoldierPto.getSoldierUnlockData(goal.cond);
  return { ...unlockTexts(goal, have), isMet: unlockState === UnlockState.Ready };
}
