/*
 * Lays out a bond's attributes as a popup 900 high, filled by a single `ladder` of
 * `CollectAttrItem` that is 756 high.
 */
import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { CollectAttrItem } from "@/generals/bonds/CollectAttrItem";
import { CollectAttrView } from "@/generals/bonds/CollectAttrView";
import { ladder } from "@/generals/cells/ladder";

export default prefab(() =>
  popupView(
    CollectAttrView,
    "collect_attr_view",
    "羁绊属性",
    { height: 900 },
    ladder("list", CollectAttrItem, { y: -42, height: 756 }),
  ),
);
