import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { selector, tickBox } from "@/foundation/kit/controls";
import { popupView, WHOLE } from "@/foundation/kit/frames";
import { card } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { getFightName } from "@/foundation/text/QualityArt";

/** What the setting of one kind of pieces is made of. */
interface Parts {
  caption: string;
  /** The painted head, and what stands in it. */
  head: string;
  landmark?: NodeSpec[];
  /** What is drawn, and the words around the number of pieces in one draw. */
  noun: string;
  several: [before: string, after: string];
  /** Further switches, in a line of their own. */
  more?: NodeSpec[];
}

/** Where the ticks stand, and how far the lines lie apart. */
export const TICK_X = -292;
const LINE = 68;
const WISH_TICKS = ["btnTickD", "btnTickJ", "btnTickG", "btnTickS"];
const HEAD = 210;

const words = (name: string, content: string, x: number, y: number) =>
  text(name, content, { x, y, anchorX: 0, size: 26, color: onPaper.body });

/** What an automatic draw keeps, how it runs, and its start. */
export function autoSetting<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  parts: Parts,
): NodeSpec {
  const { caption, head, landmark = [], noun, several, more = [] } = parts;
  const height = 1130 + (more.length ? LINE : 0);
  const top = height / 2 - 96 - HEAD;
  const quality = top - 54;
  const wish = (type: number) => quality - 94 - type * 108;
  const force = wish(3) - 94;
  const amount = force - LINE;
  return popupView(
    view,
    name,
    caption,
    { height, frame: "bgCommon" },
    paintedHead(
      { picture: head, height: HEAD },
      ...landmark,
      image(
        "band",
        "tip_band",
        { y: 30, width: 678, height: 48 },
        text("rule", `条件不满足的${noun}将自动出售`, { size: 26, bold: true }),
      ),
    ),
    text("lblQuality", `${noun}品质筛选`, {
      x: -310,
      y: quality,
      anchorX: 0,
      size: 28,
      bold: true,
      color: onPaper.title,
    }),
    ...WISH_TICKS.flatMap((tick, type) => [
      card("ground", { y: wish(type), width: 654, height: 100 }),
      tickBox(tick, `${getFightName(type + 1)}将${noun}属性筛选`, { x: TICK_X, y: wish(type) }),
      text("or", "或者", { x: 140, y: wish(type), size: 22, color: onPaper.minor }),
    ]),
    tickBox("btnForceTaick", "战力高于当前", { x: TICK_X, y: force }),
    tickBox("btnNumTick", several[0], { x: TICK_X, y: amount }),
    words("lblAmount", several[1], 40, amount),
    node("more", { y: amount - LINE }, ...more),
    button("btnStart", "开始", { y: 72 - height / 2, width: 340 }),
    node(
      "tog",
      {},
      selector("quality", { x: 190, y: quality, width: 250 }),
      ...WISH_TICKS.flatMap((_, type) =>
        [38, 242].map((x) => selector("wish", { x, y: wish(type), width: 152 })),
      ),
      selector("amount", { x: -60, y: amount, width: 180 }),
      node("btnPage", { ...WHOLE, active: false }, use(Button)),
    ),
  );
}
