/*
 * Builds a popup that lists records of mining and robbing, bound to MineRecordView. Its rows come
 * from the entry prefab, which carries MineRecordItem. The empty notice lies over the area of the
 * list, for when there are no records.
 */
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { MineRecordItem } from "@/pve/mine/rob/MineRecordItem";
import { MineRecordView } from "@/pve/mine/rob/MineRecordView";
import { hillHead } from "./pieces";

const ROW = { width: 642, height: 140 };

/**
 * The description is anchored at its top, y 16, and so grows downwards as it wraps. From x -214
 * its 514 reach to 300, the same right edge at which the time ends.
 */
const entry = prefab(() =>
  node(
    "mine_record_item",
    ROW,
    use(MineRecordItem),
    card("card", ROW),
    playerHead("head", { x: -266, size: 80 }),
    text("lblName", "", { x: -214, y: 40, anchorX: 0, size: 26, bold: true, color: onPaper.title, fit: 320 }),
    text("lblTime", "", { x: 300, y: 40, anchorX: 1, size: 22, color: onPaper.minor }),
    text("lblDesc", "", {
      x: -214,
      y: 16,
      anchorX: 0,
      anchorY: 1,
      color: onPaper.body,
      wrap: 514,
      align: "left",
    }),
  ),
);

export default prefab(() =>
  popupView(
    MineRecordView,
    "mine_record_view",
    "矿区日志",
    { height: 1040 },
    paintedHead(hillHead(160)),
    scrollList("list", { y: -122, width: ROW.width, height: 736, lineGap: 10, tmpPrefab: entry }),
    emptyState("empty", "还没有采集或抢夺的记录", { y: -100 }),
  ),
);
