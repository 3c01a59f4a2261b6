/*
 * Sample that asks for three of item 103010.
 */
import type { FastBuyParams } from "@/home/items/dialogs/ItemFastBuyView";

export default { itemId: 103010, fastBuyKey: "", counts: 3 } satisfies FastBuyParams;
