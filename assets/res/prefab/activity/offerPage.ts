import type { NodeSpec, Prefab } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { PAGE_FOOTER, PAGE_HEADER, withEdges } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { paintedScene } from "@/foundation/kit/stages";
import { glints } from "./offerPieces";

// What the two whole pages of the offers are made of.

export const PAGE_ROW = 710;
const HEAD = 360;

/** The painted "head" below a page's title bar. */
export function pageHead(...children: NodeSpec[]): NodeSpec {
  const edge = image("edge", "head_edge", { width: 750, height: 24, y: -9 });
  return withEdges(
    paintedScene("head", { picture: "", width: 750, height: HEAD, inside: glints() }, edge, ...children),
    { top: PAGE_HEADER },
  );
}

/** Rows or cells between a page's head and its footer; without a head from the title bar on. */
export function pageList(
  name: string,
  tmpPrefab: Prefab,
  { hasHead = true, repeatEventSingle = false } = {},
): NodeSpec {
  const top = PAGE_HEADER + (hasHead ? HEAD : 0) + 10;
  const gaps = { topGap: 6, lineGap: 10, columnGap: 13 };
  const list = scrollList(name, {
    width: PAGE_ROW,
    height: 1200 - top,
    ...gaps,
    repeatEventSingle,
    tmpPrefab,
  });
  return withEdges(list, { top, bottom: PAGE_FOOTER + 4 });
}
