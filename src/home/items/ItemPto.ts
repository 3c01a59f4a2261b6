import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { tableRow } from "@/foundation/service/tables";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { BagItemRow } from "./bag/BagItemRow";
import { ItemNews } from "./ItemNews";
import { ItemOptType } from "./ItemOptType";
import { keysBy } from "./keysBy";
import { calls, type ItemInfo, type ItemTipExtra } from "./protocol";
import { showReward } from "./rewardRoutes";
import { helpOut } from "./shortage";
import { useViewOf } from "./useViewOf";

export { ItemCategory } from "./ItemCategory";
export { ItemData } from "./ItemData";
export { ItemId } from "./ItemId";
export { ItemOptType } from "./ItemOptType";

/** Changes that are announced together, in this order. */
const news = {
  updated: new ItemNews(EventConfig.ITEM_UPDATE),
  increased: new ItemNews(EventConfig.ITEM_INCREASE),
  reduced: new ItemNews(EventConfig.ITEM_REDUCE),
  /** Only what the bag lists, and only while it is open. */
  shown: new ItemNews(EventConfig.ITEM_SHOW_UPDATE),
};

/** All that the player holds, money included. */
export class ItemPto {
  /** Items held that the bag lists. */
  static readonly bagShowSet = new Set<number>();
  /** Mine rewards came while the mine was not shown; the mine clears it. */
  static mineRwardsTag = false;
  /** What the player takes from the box that is open: place of the content → how many. */
  static selectMap: Map<number, number> | undefined;
  /** Whether a fight for a mine is shown; the battle puts its answer in. */
  static isInMineFight: () => boolean = () => false;

  private static readonly items = new Map<number, ItemInfo>();
  private static _giftRed = 0;
  private static generals: Map<number, number> | undefined;
  private static composes: Map<number, number> | undefined;

  static {
    PlayerBag.count = ItemPto.getItemCounts;
    PlayerBag.useView = useViewOf;
    PlayerBag.generalOfFragment = ItemPto.getGeneralFragment;
  }

  // ---- what the player holds ---------------------------------------------------------------------------------------

  /** The item with its amount, or nothing. */
  static getItem(itemId: number): ItemInfo | undefined {
    return ItemPto.items.get(itemId);
  }

  /** The amount held. */
  static getItemCounts(itemId: number): number {
    return ItemPto.items.get(itemId)?.amount ?? 0;
  }

  /** The item's row of the design table, or nothing. */
  static getTable(itemId: number): BagItemRow | undefined {
    return tableRow<BagItemRow>(TableConfig.INFO_ITEMS, itemId);
  }

  /** What the item is called; the server may know items that the table has still to learn. */
  static nameOf(itemId: number): string {
    return ItemPto.getTable(itemId)?.name ?? "道具";
  }

  /** Items for the bag. */
  static getBagShowList(): Set<number> {
    return ItemPto.bagShowSet;
  }

  /** The general that a fragment belongs to; 0 for none. */
  static getGeneralFragment(fragmentId: number): number {
    ItemPto.generals ??= keysBy(TableConfig.INFO_GENERALS, "fragment");
    return ItemPto.generals.get(fragmentId) ?? 0;
  }

  /** The row that says how the item is composed, or nothing. */
  static getComposeFragmentId(itemId: number): number | undefined {
    ItemPto.composes ??= keysBy(TableConfig.INFO_ITEM_COMPOSE, "composeItemId");
    return ItemPto.composes.get(itemId);
  }

  /** 1 while the bag holds a new box to open. */
  static get giftRed(): number {
    return ItemPto._giftRed;
  }
  static set giftRed(count: number) {
    ItemPto._giftRed = count;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.BAG_GIFT, count);
  }

  /**
   * Whether the player holds enough to pay. If not, it also offers a way to get more, unless `showTip` is false;
   * `onRecharge` runs on `target` when the player goes to buy the premium currency.
   */
  static checkItemEnough(
    itemId: number,
    need: number,
    showTip = true,
    onRecharge?: () => void,
    target?: object,
    _confirmKey?: string,
    fastBuyKey = "",
  ): boolean {
    const missing = need - ItemPto.getItemCounts(itemId);
    if (missing <= 0) return true;
    if (showTip) helpOut(itemId, missing, fastBuyKey, () => onRecharge?.call(target));
    return false;
  }

  /** Names items with their amounts in one tip. */
  static floatTips(items: ItemInfo[], prefix = ""): void {
    const names = items.map(({ id, amount }) => {
      const row = ItemPto.getTable(id);
      return row ? `${row.name}*${amount} ` : "";
    });
    showTips(prefix + names.join(""));
  }

  // ---- what the server tells ---------------------------------------------------------------------------------------

  @s2c(calls) static rpc_client_item_list(items: ItemInfo[]): void {
    // After a reconnection the list is silent about what has been spent to the last piece.
    const spent = [...ItemPto.items.keys()].filter((id) => !items.some((item) => item.id === id));
    ItemPto.items.clear();
    ItemPto.bagShowSet.clear();
    let hasGift = false;
    for (const item of items) {
      ItemPto.items.set(item.id, item);
      EventManager.Instance.emit(EventConfig.ITEM_COUNTS_UPDATE, item.id);
      if (ItemPto.listInBag(item)) hasGift ||= canOpen(item.id);
    }
    ItemPto.giftRed = Number(hasGift);
    for (const id of spent) EventManager.Instance.emit(EventConfig.ITEM_COUNTS_UPDATE, id);
    const ids = items.map(({ id }) => id);
    EventManager.Instance.emit(EventConfig.ITEM_INCREASE, ids);
    EventManager.Instance.emit(EventConfig.ITEM_UPDATE, [...ids, ...spent]);
  }

  @s2c(calls) static rpc_client_item_update(items: ItemInfo[]): void {
    let hasGift = false;
    for (const item of items) {
      const isMore = item.amount > ItemPto.getItemCounts(item.id);
      (isMore ? news.increased : news.reduced).add(item.id);
      news.updated.add(item.id);
      if (item.amount) ItemPto.items.set(item.id, item);
      else ItemPto.items.delete(item.id);
      if (ItemPto.listInBag(item)) {
        hasGift ||= isMore && canOpen(item.id);
        if (ViewManager.Instance.isOpen(ViewConfig.BAG)) news.shown.add(item.id);
      }
      EventManager.Instance.emit(EventConfig.ITEM_COUNTS_UPDATE, item.id);
    }
    for (const one of Object.values(news)) one.announce();
    // Only a look into the bag puts the dot out.
    if (!ItemPto.giftRed) ItemPto.giftRed = Number(hasGift);
  }

  @s2c(calls) static rpc_client_item_tips(reason: string, items: ItemInfo[], extra: ItemTipExtra[]): void {
    if (!TableManager.Instance.getWholeTable(TableConfig.INFO_ITEMS)) return;
    EventManager.Instance.emit(EventConfig.ITEM_COLLECT_MISSION, items);
    showReward(reason, items, extra);
  }

  /** Keeps the bag's list right; answers whether the bag lists such an item at all. */
  private static listInBag({ id, amount }: ItemInfo): boolean {
    if (ItemPto.getTable(id)?.showInBag !== 1) return false;
    if (amount) ItemPto.bagShowSet.add(id);
    else ItemPto.bagShowSet.delete(id);
    return true;
  }

  // ---- using, choosing and composing -------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_item_use: Send<typeof calls.rpc_server_item_use>;
  @c2s(calls) static rpc_server_item_choose: Send<typeof calls.rpc_server_item_choose>;
  @c2s(calls) static rpc_server_item_compose: Send<typeof calls.rpc_server_item_compose>;

  // What they have changed comes with the items.
  @s2c(calls) static rpc_client_item_use(_result: number): void {}
  @s2c(calls) static rpc_client_item_choose(): void {}
  @s2c(calls) static rpc_client_item_compose(): void {}
}

function canOpen(itemId: number) {
  const kind = ItemPto.getTable(itemId)?.optType;
  return kind === ItemOptType.OPEN || kind === ItemOptType.SELECT_USE;
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ITEM_COUNTS_UPDATE]: [itemId: number];
    [EventConfig.ITEM_UPDATE]: [itemIds: number[]];
    [EventConfig.ITEM_INCREASE]: [itemIds: number[]];
    [EventConfig.ITEM_REDUCE]: [itemIds: number[]];
    [EventConfig.ITEM_SHOW_UPDATE]: [itemIds: number[]];
    [EventConfig.ITEM_COLLECT_MISSION]: [items: ItemInfo[]];
  }
}
