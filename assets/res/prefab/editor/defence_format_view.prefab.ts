/*
 * Lays out the editor for the city's defences: the land with the map at the back, and over it the
 * editor's layer with its buttons, the desk of buildings, the page's header and its footer.
 * `DefenceObjectLayer` sits on the node of the map and `DefenceEditorLayer` on the one that spans
 * the whole view. The land is held between header and desk, and the map is shifted so that its
 * yard falls on the painted one.
 */
import { MAP_SIZE, MapConst } from "@/battle/map/MapConst";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, driven, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import {
  everywhere,
  PAGE_FOOTER,
  PAGE_HEADER,
  pageFooter,
  pageHeader,
  WHOLE,
  withEdges,
} from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { Opaque } from "@/foundation/view/Opaque";
import { DefenceEditorLayer } from "@/military/editor/DefenceEditorLayer";
import { DefenceFormatView } from "@/military/editor/DefenceFormatView";
import { DefenceObjectLayer } from "@/military/editor/DefenceObjectLayer";
import placeBuildingItem from "./place_building_item.prefab";

/**
 * Height of the desk. The land ends at its upper edge and the two buttons beside the road stand
 * above it, so both follow when it changes.
 */
const DESK = 268;
/**
 * Folder with the pictures for those two buttons.
 */
const SIGNS = "res/ui/main/atlas/main";
/** From the middle of the land up to the middle of the yard. */
const YARD_Y = 44;
/** From the map's lower edge up to the middle of the yard. */
const YARD_MIDDLE = (MAP_SIZE.height + MapConst.DEFENSE_PLACE_BUILIDNG_MIN_ROW * MapConst.GRID_HEIGHT) / 2;

/**
 * The object layer has its origin at the map's lower left corner. Half the map's width to the left
 * centres it, and `YARD_Y - YARD_MIDDLE` lifts or lowers it until the middle of its yard is at
 * `YARD_Y`, where the picture is. If `YARD_MIDDLE` were 600, the map's lower edge would be at 44 -
 * 600 = -556.
 */
const land = () =>
  withEdges(
    node(
      "land",
      { width: WHOLE.width },
      image("yard", "res/ui/military/yard", { y: YARD_Y }),
      node(
        "format_obj_layer",
        { ...MAP_SIZE, anchorX: 0, anchorY: 0, x: -MAP_SIZE.width / 2, y: YARD_Y - YARD_MIDDLE },
        use(DefenceObjectLayer),
      ),
    ),
    { top: PAGE_HEADER, bottom: PAGE_FOOTER + DESK },
  );

/**
 * The given name belongs to the number's text, and the ground around it gets the same name with
 * "Ground" added. Caption and number start from opposite ends, at -74 and 72, within a ground that
 * reaches 92 to either side.
 */
const left = (name: string, caption: string, x: number) =>
  image(
    `${name}Ground`,
    "counter",
    { x, y: 104, width: 184, height: 44 },
    text("caption", caption, { x: -74, anchorX: 0, size: 23 }),
    text(name, "", { x: 72, anchorX: 1, size: 26, bold: true }),
  );

/** It keeps touches from the map, whose lower rows lie behind it. */
const solid = (spec: NodeSpec) => driven(spec, InputBlocker);

/**
 * The counters cover 82 to 126 and the list 79 down to -131, so they fill the desk's 134 above and
 * below its middle. The text for an empty desk shares its y with the list.
 */
const desk = () =>
  image(
    "desk",
    "desk",
    { width: WHOLE.width + 8, height: DESK },
    left("lblWallLeft", "剩余城墙", -267),
    left("lblDefenceLeft", "剩余城防", 267),
    text("lblHint", "", { y: 104, color: onInk.title }),
    text("lblEmpty", "升级中军大营，解锁城墙与城防", { y: -26, size: 28, color: onInk.minor }),
    scrollList("listBuilding", {
      y: -26,
      width: WHOLE.width,
      height: 210,
      leftGap: 16,
      topGap: 10,
      columnGap: 12,
      horizontal: true,
      fade: "ink",
      tmpPrefab: placeBuildingItem,
    }),
  );

/**
 * Stands 4 above the desk, whatever the height of the screen, because it is tied to the lower
 * edge.
 */
const besideRoad = (name: string, sign: string, caption: string, x: number) =>
  withEdges(menuButton(name, `${SIGNS}/${sign}`, caption, { x }), { bottom: PAGE_FOOTER + DESK + 4 });

/**
 * The land comes before the editor's layer and so lies behind it, and desk, header and footer come
 * last within that layer. Desk and footer go through `solid`, since without it a touch on them
 * would also reach the map. The blocker on the root does the same for what lies behind the whole
 * view.
 */
export default prefab(() =>
  node(
    "defence_format_view",
    WHOLE,
    use(DefenceFormatView),
    use(Opaque),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      land(),
      node(
        "format_editor_layer",
        WHOLE,
        everywhere(),
        use(DefenceEditorLayer),
        besideRoad("btnRemove", "icon_pick", "移除", -313),
        besideRoad("btnTry", "icon_attack", "试战", 313),
        withEdges(solid(desk()), { bottom: PAGE_FOOTER }),
        pageHeader("城防设置"),
        solid(
          pageFooter(
            "btnClose",
            button("btnReset", "重 置", { x: -171, width: 160, kind: "jade" }),
            button("btnRecom", "推荐阵型", { x: 16, width: 190, kind: "jade" }),
            button("btnSave", "保 存", { x: 243, red: "redSave" }),
          ),
        ),
      ),
    ),
  ),
);
