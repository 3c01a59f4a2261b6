import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { driven, image, richText, rulesButton } from "@/foundation/kit/basics";
import { drawButtons, prizeStrip } from "@/foundation/kit/draws";
import {
  PAGE_FOOTER,
  PAGE_HEADER,
  POPUP_HEADER,
  pagePaper,
  popupView,
  withEdges,
} from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { giftRow, thresholdRow } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage, menuView } from "@/foundation/kit/windows";
import type { GiftRow } from "@/foundation/widget/items/GiftRow";
import { artOf } from "../common/acts";
import { MissionList } from "../common/MissionList";
import { WeeklyActMissionItem } from "../common/WeeklyActMissionItem";
import { MULTI_DRAWS } from "../PickMode";
import { actHead, door, HEAD, headline } from "./places";

// The kinds of screen that activities share.

/** Width of the rows on a page, and in a dialog. */
export const PAGE_ROW = 718;
export const DIALOG_ROW = 642;

/** Height of a dialog, and the line from its middle on which its head ends. */
const DIALOG = 1160;
export const BELOW_HEAD = DIALOG / 2 - POPUP_HEADER - 236;

/** The menu of an activity; with two counters its rules move from the title bar down to the page. */
export function actMenu<T extends Component>(view: ComponentClass<T>, name: string, counters: 1 | 2): Prefab {
  return prefab(() =>
    menuView(
      view,
      name,
      {},
      withEdges(counter("res1", { x: -278 }), { top: 24 }),
      withEdges(counter("res2", { x: 278 }), { top: 24 }),
      withEdges(rulesButton({ x: counters === 2 ? 316 : 328 }), {
        top: counters === 2 ? 100 : 10,
      }),
    ),
  );
}

/** A list that fills a page below its head. */
export function pageList(name: string, settings: Partial<Parameters<typeof scrollList>[1]>): NodeSpec {
  const list = scrollList(name, { width: PAGE_ROW, height: 824, lineGap: 10, ...settings });
  return withEdges(list, { top: PAGE_HEADER + HEAD.height + 22, bottom: PAGE_FOOTER + 8 });
}

/** Paper, painted head and these lists, between the bars of a page. */
export const headAndLists = (...lists: NodeSpec[]) => [
  // A tab may have put a picture behind the page that ends above the paper's lower edge.
  withEdges(image("ink", "white", { width: HEAD.width, height: 24, tint: 0x13242a }), {
    bottom: PAGE_FOOTER - 12,
  }),
  pagePaper(),
  ...lists,
  actHead(HEAD.width, PAGE_HEADER),
];

/** Lets a `MissionList` fill this list. */
export const ofMissions = (list: NodeSpec) => driven(list, MissionList);

/** The missions' list of a page. */
export const missionList = () =>
  ofMissions(pageList("list", { wells: "paper", tmpPrefab: thresholdRow(WeeklyActMissionItem, PAGE_ROW) }));

/** A page of missions. */
export function missionPage<T extends Component>(view: ComponentClass<T>, name: string): Prefab {
  return prefab(() => menuPage(view, name, ...headAndLists(missionList())));
}

/** A page of gift packs. */
export function giftPage<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  row: ComponentClass<GiftRow>,
): Prefab {
  return prefab(() =>
    menuPage(view, name, ...headAndLists(pageList("list", { tmpPrefab: giftRow(row, PAGE_ROW) }))),
  );
}

/** A dialog with an activity's painted head. */
export function actDialog<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  { frame = "bg" },
  ...children: NodeSpec[]
): NodeSpec {
  return popupView(
    view,
    name,
    caption,
    { height: DIALOG, frame },
    actHead(678, POPUP_HEADER + 1),
    ...children,
  );
}

/** The "list" of such a dialog, which leaves so many units above and below it. */
export function dialogList(tmpPrefab: Prefab, above = 0, below = 0): NodeSpec {
  const [top, bottom] = [BELOW_HEAD - 22 - above, 32 + below - DIALOG / 2];
  return scrollList("list", {
    width: DIALOG_ROW,
    height: top - bottom,
    y: (top + bottom) / 2,
    lineGap: 8,
    tmpPrefab,
  });
}

interface DrawSettings {
  art: string;
  /** The stage's picture, where it is not the activity's own. */
  picture?: string;
  /** The word for one draw, and the caption of the way to the chances. */
  verb: string;
  chances: string;
  /** What stands on the stage, and what lies on the desk above the buttons. */
  onStage: NodeSpec[];
  onDesk: NodeSpec[];
}

/** The page of a draw: headline and chances on a tall stage, two buttons "nodeBtn" on the desk. */
export function drawPage<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  { art, picture = artOf(art, "stage"), verb, chances, onStage, onDesk }: DrawSettings,
): NodeSpec {
  return menuPage(
    view,
    name,
    stagedPage({
      stage: {
        picture,
        children: [
          ...onStage,
          headline(art),
          withEdges(door("btnTips", "chances", chances, { x: -316 }), { top: 16 }),
        ],
      },
      desk: {
        height: 300,
        children: [...onDesk, drawButtons("nodeBtn", [`${verb}1次`, `${verb}${MULTI_DRAWS}次`], { y: -70 })],
      },
    }),
  );
}

/** The "prizes" of a draw; their plaque "btnTips1" leads to the chances. */
export const prizesOnDesk = () => [
  prizeStrip("prizeStrip", { y: 72 }),
  node("btnTips1", { y: 146, width: 176, height: 64 }, use(Button)),
];

/** The line "lblCounts" at the foot of a stage, which tells of the certain reward. */
export const guarantee = (y: number) =>
  image(
    "guarantee",
    "strip_ink",
    { y, width: 620, height: 44 },
    richText("lblCounts", "", { size: 26, bold: true }),
  );
