import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, driven, image, richText, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { bobbing, glide, moving } from "@/foundation/kit/motion";
import { card } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { HorseOnhookItem } from "@/horses/patrol/HorseOnhookItem";
import { HorseOnhookView } from "@/horses/patrol/HorseOnhookView";
import { figure, horseCell } from "./cells";
import { cloud } from "./sheet";

const SIZE = { width: 316, height: 156 };

const place = prefab(() =>
  node(
    "horse_onhook_item",
    SIZE,
    use(HorseOnhookItem),
    driven(
      card(
        "nodeHorse",
        SIZE,
        horseCell("itemHorse", { x: -86 }),
        text("lblName", "", {
          x: -16,
          y: 26,
          anchorX: 0,
          size: 28,
          serif: true,
          color: onPaper.title,
          fit: 160,
        }),
        image("iconItem", "", { y: -24, width: 34, height: 34 }),
        text("lblSpeed", "", { x: 22, y: -24, anchorX: 0, bold: true, color: onPaper.gain, fit: 124 }),
        moving(image("tagUp", "up", { x: -36, y: 46, scale: 1.4 }), bobbing(46, 6, 1.2)),
      ),
      Button,
    ),
    card(
      "nodeAdd",
      SIZE,
      node(
        "btnAdd",
        SIZE,
        use(Button),
        image("plus", "plus_large", { y: 20 }),
        text("lblTips", "派出坐骑", { y: -40, size: 26, color: onPaper.body }),
      ),
    ),
    driven(
      image(
        "nodeLock",
        "well_paper",
        SIZE,
        node(
          "price",
          { y: 20, width: 200, height: 48 },
          use(Row, { gap: 6 }),
          image("imgIcon", "", { width: 48, height: 48 }),
          text("lblPrice", "", { size: 30, bold: true, color: onPaper.price }),
        ),
        text("lockTips", "", { y: -34, size: 26, color: onPaper.body }),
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

export default prefab(() =>
  popupView(
    HorseOnhookView,
    "horse_onhook_view",
    "巡 视",
    { height: 1040 },
    paintedHead(
      { picture: `${HORSE_ART}/trail`, height: 300 },
      cloud(-150, 250, 80),
      cellRack("herd", { y: 34, cell: walker }, use(Row)),
    ),
    image("iconCoin", "", { x: -290, y: 70, width: 56, height: 56 }),
    progressBar("barProgress", { x: 32, y: 70, width: 570 }),
    text("lblBar", "", { x: 32, y: 70, size: 22, bold: true, outline: 5 }),
    richText("lblDesc", "", { y: 22, size: 26 }),
    scrollList("list", {
      y: -180,
      width: 642,
      height: 326,
      columnGap: 10,
      lineGap: 10,
      wells: "paper",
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
