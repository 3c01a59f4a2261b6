import type { FastBuyParams } from "@/home/items/ItemFastBuyView";

export default { itemId: 103010, fastBuyKey: "", counts: 3 } satisfies FastBuyParams;
