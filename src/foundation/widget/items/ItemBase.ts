import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { hear, playClick, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { isFragment, itemIcon } from "./itemIcon";
import { PlayerBag } from "./PlayerBag";

/** Height of the count's letters in a cell of full size. */
const COUNT_SIZE = 24;
/** Quality from which the cell glows. */
const GLOWING = 5;
/** Nodes above the cell that may have made it smaller. */
const LEVELS = 5;

/** An item by its id, or by a record that may bring its own row of the item table. */
export type ItemLike = number | { id: number; table?: ItemRow };

/** The cell that shows an item everywhere: quality, icon, how many. A tap opens its details. */
export class ItemBase extends ListItem {
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(SpriteExtends) private itemIcon!: SpriteExtends;
  @BindView() private imgFragment!: Node;
  @BindView() private actNode!: Node;
  @BindView() private nodeEft!: Node;
  @BindView() private countShade!: Node;
  @BindView() private imgFrame!: Node;
  @BindView() private taken!: Node;
  @BindView(Label) private lblCounts!: Label;
  @BindView(Label) private lblNameItem!: Label;

  /** Id of the item shown; 0 while there is none. */
  itemId = 0;
  /** The item's row of the item table. */
  item: ItemRow | undefined;
  /** How many the cell stands for. */
  counts = 0;

  /** Whether the count is what the player holds. */
  private isHeld = false;
  private clickable = true;
  private highlight: EffectBase | undefined;
  private qualityGlow: EffectBase | undefined;

  override onEnable() {
    const { touch } = this.node;
    touch.on("start", this.press, this);
    touch.on("end", this.release, this);
    this.followBag();
  }

  override onDisable() {
    super.onDisable();
    this.node.touch.offOwner(this);
  }

  /** Shows an item with how many of it the player holds, and follows that for as long as it is shown. */
  showHeld(itemId: number, clickable = true, showName = false) {
    this.updateData(itemId, PlayerBag.count(itemId), clickable, false, showName, true);
    this.isHeld = true;
    if (this.node.activeInHierarchy) this.followBag();
  }

  /**
   * Shows an item and how many of it; 0 is written only with `forceCount`. An item that does not exist leaves the
   * cell empty.
   */
  updateData(
    item: ItemLike,
    count: number,
    clickable = true,
    gray = false,
    showName = false,
    forceCount = false,
    nameInColor = false,
  ) {
    const id = typeof item === "number" ? item : item.id;
    if (typeof id !== "number") return;
    const own = typeof item === "number" ? undefined : item.table;
    const row = own ?? tableRow<ItemRow>(TableConfig.INFO_ITEMS, id);
    this.itemId = row ? id : 0;
    this.item = row;
    this.isHeld = false;
    this.clickable = clickable;
    this.counts = count;
    if (!row) {
      this.clear();
      console.log("物品表没有：", item);
      return;
    }
    this.lblNameItem.node.active = showName;
    this.lblNameItem.text = row.name;
    this.lblNameItem.color = nameInColor ? getQualityColor(row.quality) : "#ffffff";
    this.imgQuality.loadSpriteFrame(...UrlConfig.getQualityFrame(row.quality));
    const icon = itemIcon(id, row);
    if (icon) this.itemIcon.loadSpriteFrame(...icon);
    this.imgFragment.active = isFragment(row);
    this.imgQuality.grey = gray;
    this.itemIcon.grey = gray;
    this.writeCount(count, count > 0 || forceCount);
    this.glow(gray ? 0 : row.quality);
  }

  /** Writes another count into the cell. */
  setCunts(count: number) {
    this.counts = count;
    this.writeCount(count, true);
  }

  /** Puts the ring of the chosen one around the cell. */
  setChosen(chosen: boolean) {
    this.imgFrame.active = chosen;
  }

  /** Ticks the item off as received. */
  setTaken(taken: boolean) {
    this.taken.active = taken;
  }

  setLabelColor(color: string) {
    this.lblCounts.color = color;
  }

  /** Opens the item's details. */
  openView() {
    if (this.item) JumpViewUtils.clickItemShowView(this.itemId, this.counts, this.node);
  }

  /** Draws the eye to the cell, or no longer. */
  updateEft(on = true) {
    if (!on || this.highlight?.isNostate) {
      this.highlight?.destroy();
      this.highlight = undefined;
    }
    if (on) this.highlight ??= play("tx_ui_lg_huang", this.nodeEft);
  }

  private glow(quality: number) {
    // By its handle, since it may still be on its way.
    this.qualityGlow?.destroy();
    this.qualityGlow = quality >= GLOWING ? play(`tx_ui_kuang_0${quality}`, this.actNode) : undefined;
  }

  private clear() {
    this.glow(0);
    this.imgQuality.loadSpriteFrame("");
    this.itemIcon.loadSpriteFrame("");
    for (const node of [this.imgFragment, this.lblNameItem.node]) node.active = false;
    this.writeCount(0, false);
  }

  private writeCount(count: number, shown: boolean) {
    const { lblCounts, countShade } = this;
    lblCounts.node.active = shown;
    countShade.active = shown;
    lblCounts.text = String(count);
    lblCounts.color = count < 0 ? "#ff0000" : "#ffffff";
    lblCounts.size = Math.floor(COUNT_SIZE * (2 - shrinkOf(this.node)));
  }

  private followBag() {
    if (!this.isHeld) return;
    hear(this, this.onBag, EventConfig.ITEM_COUNTS_UPDATE);
    this.onBag(this.itemId);
  }

  private onBag(itemId: number) {
    if (this.isHeld && itemId === this.itemId) this.setCunts(PlayerBag.count(itemId));
  }

  private press(touch: Touch) {
    if (!this.clickable) touch.pass();
  }

  private release(touch: Touch) {
    if (!touch.inside) return;
    playClick();
    this.openView();
  }
}

const play = (effect: string, parent: Node) => playEffect(effect, parent, 0);

/** How much smaller than drawn the cell appears: letters grow by it, so that a small cell can be read. */
function shrinkOf(cell: Node): number {
  let node: Node | undefined = cell;
  for (let level = 0; node && level < LEVELS; level++) {
    if (node.scaleX < 1) return node.scaleX;
    if (node.getComponent(List)) return 1;
    node = node.parent;
  }
  return 1;
}
