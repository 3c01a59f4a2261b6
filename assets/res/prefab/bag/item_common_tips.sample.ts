/*
 * Sample parameters for the item tip, checked by `satisfies`.
 */
import type { ItemTipsParams } from "@/foundation/dialog/ItemCommonTips";

export default { id: 101000, counts: 2, pos: { x: 200, y: -100 }, itemH: 116 } satisfies ItemTipsParams;
