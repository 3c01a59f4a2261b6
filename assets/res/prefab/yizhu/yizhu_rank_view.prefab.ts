/*
 * Builds the crusade's rank popup: the tabbed board head, a scrolling list, a notice for an empty
 * board and the player's own row at the bottom. The list's template and the player's row come from
 * one function, so their columns line up.
 */
import { type NodeSettings, node, prefab, use } from "@/engine/layout";
import { image, levelLabel, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { HEAD_TABS } from "@/foundation/kit/stages";
import { YizhuRankItem } from "@/pve/crusade/YizhuRankItem";
import { YizhuRankView } from "@/pve/crusade/YizhuRankView";
import { rankRowStart } from "@/pvp/cells/layouts";
import { boardHead } from "./pieces";

const WIDTH = 646;

/**
 * `place` comes last in the settings, so it can override the size as well as set the position.
 */
const rankItem = (name: string, place: NodeSettings = {}) =>
  node(
    name,
    { width: WIDTH, height: 96, ...place },
    use(YizhuRankItem),
    ...rankRowStart(WIDTH),
    image("imgEmblem", "", { x: -157, width: 76, height: 76 }),
    levelLabel("lblLevel", { x: -105, y: -17, anchorX: 0, color: onPaper.minor }),
    text("lblScore", "", { x: 300, anchorX: 1, size: 26, bold: true, color: onPaper.title, fit: 190 }),
  );

/**
 * The tabs' height is taken from the list's top alone: half of it moves the centre down and the
 * whole shortens the list, so the lower edge stays at -392. The player's row reaches up to -408,
 * 16 below that.
 */
export default prefab(() =>
  popupView(
    YizhuRankView,
    "yizhu_rank_view",
    "排 行",
    { height: 1080 },
    ...boardHead(),
    scrollList("list", {
      y: -104 - HEAD_TABS / 2,
      width: WIDTH,
      height: 576 - HEAD_TABS,
      lineGap: 6,
      tmpPrefab: prefab(() => rankItem("yizhu_rank_item")),
    }),
    emptyState("empty", "暂无排名", { y: -60, active: false }),
    rankItem("mine", { y: -456, active: false }),
  ),
);
