/*
 * Lays out the patrol popup: a painted trail with walking horses, a reward bar, a grid of places
 * and two buttons. A place holds three looks of equal size, for a horse, for an invitation to add
 * one and for a lock, and HorseOnhookItem sits on the node around them. The walkers in the head
 * come from a prefab of their own, and their pacing ends at the x where it began, 10 to the right.
 */
import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, driven, image, richText, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { bobbing, glide, moving } from "@/foundation/kit/motion";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART, HorseFigure } from "@/horses/cells/HorseFigure";
import { HorseOnhookItem } from "@/horses/patrol/HorseOnhookItem";
import { HorseOnhookView } from "@/horses/patrol/HorseOnhookView";
import { figure, horseCell } from "./cells";
import { cloud } from "./sheet";

/**
 * Two places and the gap fill the list's width exactly: 2 * 316 + 10 = 642.
 */
const SIZE = { width: 316, height: 168 };

/**
 * The three looks lie on top of each other, so they only make sense one at a time. The whole area
 * can be pressed in each: "nodeHorse" and "nodeLock" are buttons themselves, while "nodeAdd" holds
 * the button "btnAdd" of the same size. The 40 passed to bobbing repeats the y of "tagUp", so
 * change them together.
 */
const place = prefab(() =>
  node(
    "horse_onhook_item",
    SIZE,
    use(HorseOnhookItem),
    driven(
      image(
        "nodeHorse",
        `${HORSE_ART}/stall`,
        SIZE,
        horseCell("itemHorse", { x: -80, y: -8 }),
        text("lblName", "", {
          x: -10,
          y: 18,
          anchorX: 0,
          size: 28,
          serif: true,
          color: onInk.title,
          fit: 146,
        }),
        image("iconItem", "", { x: 6, y: -32, width: 34, height: 34 }),
        text("lblSpeed", "", { x: 28, y: -32, anchorX: 0, bold: true, color: onInk.gain, fit: 110 }),
        moving(image("tagUp", "up", { x: -30, y: 40, scale: 1.4 }), bobbing(40, 6, 1.2)),
      ),
      Button,
    ),
    image(
      "nodeAdd",
      `${HORSE_ART}/stall`,
      SIZE,
      node(
        "btnAdd",
        SIZE,
        use(Button),
        image("plus", "plus_large", { y: 12 }),
        text("lblTips", "派出坐骑", { y: -44, size: 26, bold: true, outline: 5 }),
      ),
    ),
    driven(
      image(
        "nodeLock",
        `${HORSE_ART}/stall_shut`,
        SIZE,
        node(
          "price",
          { y: 16, width: 200, height: 48 },
          use(Row, { gap: 6 }),
          image("imgIcon", "", { width: 48, height: 48 }),
          text("lblPrice", "", { size: 30, bold: true, color: onInk.price, outline: 5 }),
        ),
        text("lockTips", "", { y: -36, size: 26, bold: true, outline: 5 }),
      ),
      Button,
    ),
  ),
);

/** A horse on its round, which paces a little to and fro. */
const walker = prefab(() =>
  node(
    "walker",
    { width: 156, height: 10 },
    moving(figure({ scale: 0.5 }), { x: [...glide(0, 5, 10, -10, "sineInOut"), [10, 10, "sineInOut"]] }),
  ),
);

/**
 * Order matters in the head: "waiting" is drawn behind the fence and the herd in front of it. The
 * bar and its label share one centre, and the label comes later so that the bar doesn't cover it.
 * The list's 350 holds two lines of places, 2 * 168 + 10 = 346.
 */
export default prefab(() =>
  popupView(
    HorseOnhookView,
    "horse_onhook_view",
    "巡 视",
    { height: 1040 },
    paintedHead(
      { picture: `${HORSE_ART}/trail`, height: 300 },
      cloud(-150, 250, 80),
      node("waiting", { x: -40, y: 76, scale: 0.58 }, use(HorseFigure)),
      image("fence", `${HORSE_ART}/fence`, { y: 88, width: 678, height: 54 }),
      cellRack("herd", { y: 34, cell: walker }, use(Row)),
    ),
    image("iconCoin", "", { x: -290, y: 70, width: 56, height: 56 }),
    progressBar("barProgress", { x: 32, y: 70, width: 570 }),
    text("lblBar", "", { x: 32, y: 70, size: 22, bold: true, outline: 5 }),
    richText("lblDesc", "", { y: 22, size: 26 }),
    scrollList("list", {
      y: -193,
      width: 642,
      height: 350,
      columnGap: 10,
      lineGap: 10,
      tmpPrefab: place,
    }),
    node(
      "buttons",
      { y: -426, width: 600, height: 84 },
      use(Row, { gap: 32 }),
      button("btnAdd", "一键添加", { kind: "jade", red: "addRed" }),
      button("btnGet", "领取", { red: "rewardRed" }),
    ),
  ),
);
