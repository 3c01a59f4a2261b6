import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { VIEW_LAYER, type ViewInfo } from "@/foundation/config/ViewConfig";
import { image, KIT, pictureButton, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { PlaceholderView } from "./PlaceholderView";

const NOTHING_YET = "正在营建，敬请期待";
const WHOLE = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
const everywhere = () => use(Edges, { left: 0, right: 0, top: 0, bottom: 0 });

/** A page, popup or tip with the view's name, in place of the layout that it does not have yet. */
export function placeholder(entry: ViewInfo): Prefab {
  // The part after the last slash names the root: "a/b/shop" gives "shop". Without a slash
  // `lastIndexOf` answers -1, and the whole path is taken.
  const name = entry.path.slice(entry.path.lastIndexOf("/") + 1);
  const looks: Partial<Record<VIEW_LAYER, typeof page>> = {
    [VIEW_LAYER.DIALOG]: popup,
    [VIEW_LAYER.TIPS]: tip,
  };
  // An entry without a layer counts as CONTENT. That layer, like others missing from `looks`,
  // falls through to `page`.
  const look = looks[entry.layer ?? VIEW_LAYER.CONTENT] ?? page;
  return prefab(() => look(name, entry.viewName));
}

function page(name: string, caption: string): NodeSpec {
  const top = (y: number) => use(Edges, { top: y });
  // Order matters here, as later children are drawn over earlier ones. The sheet ends 136 above
  // the bottom while the footer is 140 high, so the footer overlaps it by 4 and no gap shows.
  return node(
    name,
    WHOLE,
    use(PlaceholderView),
    use(InputBlocker),
    everywhere(),
    node("ground", WHOLE, use(Sprite, { picture: `${KIT}/desk` }), everywhere()),
    node(
      "sheet",
      WHOLE,
      use(Sprite, { picture: `${KIT}/paper` }),
      use(Edges, { left: 0, right: 0, top: 92, bottom: 136 }),
    ),
    node(
      "header",
      { width: DESIGN_WIDTH, height: 92 },
      use(Sprite, { picture: `${KIT}/title_bar` }),
      top(0),
      title("title", caption, { fit: 480 }),
    ),
    image("empty", "empty", { y: 60 }),
    text("hint", NOTHING_YET, { y: -70, size: 28, color: onPaper.body }),
    node(
      "footer",
      { width: DESIGN_WIDTH, height: 140 },
      use(Sprite, { picture: `${KIT}/footer` }),
      use(Edges, { bottom: 0 }),
      pictureButton("btnClose", "back", { x: -313, width: 92, height: 88 }),
    ),
  );
}

function popup(name: string, caption: string): NodeSpec {
  // Unlike the other looks it has no `Edges` and keeps its fixed size. Positions count from the
  // centre: the right edge is at 320, so the closing button at 268 sits 52 inside it.
  return node(
    name,
    { width: 640, height: 470 },
    use(PlaceholderView),
    use(InputBlocker),
    image("frame", "popup", { width: 640, height: 470 }),
    title("title", caption, { y: 181, fit: 400 }),
    pictureButton("btnClose", "close", { x: 268, y: 181 }),
    image("empty", "empty", { y: 10 }),
    text("hint", NOTHING_YET, { y: -120, size: 28, color: onPaper.body }),
  );
}

/** Closes wherever it is touched. */
function tip(name: string, caption: string): NodeSpec {
  // `btnClose` comes before the panel and the words, so it fills the screen behind them and hides
  // neither.
  return node(
    name,
    WHOLE,
    use(PlaceholderView),
    everywhere(),
    node("btnClose", WHOLE, use(Button), everywhere()),
    image("panel", "wooden_sign", { width: 480, height: 160 }),
    text("title", caption, { y: 28, size: 30, bold: true, color: onInk.title, fit: 440 }),
    text("hint", NOTHING_YET, { y: -28, size: 24, color: onInk.minor }),
  );
}
