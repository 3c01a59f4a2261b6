/*
 * Lays out a popup table of refresh odds, with a row for each quality and a column for each kind
 * of refresh. Headings and row cells take their x from the same three constants, which keeps the
 * columns in line.
 */
import { Column } from "@/engine/components/Column";
import { prefab, use } from "@/engine/layout";
import { driven, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { HorseCatchRateItem } from "@/horses/catch/HorseCatchRateItem";
import { HorseCatchRateView } from "@/horses/catch/HorseCatchRateView";

// The middles of the columns.
const NAME = -200;
/**
 * The columns stand 190 apart: -200, -10 and 180.
 */
const NORMAL = -10;
const PREMIUM = 180;

/**
 * A chance in a row; the outline keeps it readable on the light strip.
 */
const rate = (name: string, x: number) =>
  text(name, "", { x, size: 30, bold: true, outline: 3, outlineColor: "#000000" });
/**
 * Sits at y 146 in the panel, above the rows.
 */
const heading = (words: string, x: number) =>
  text("heading", words, { x, y: 146, size: 26, bold: true, color: onInk.title });

/**
 * The row is centred in the panel like the headings; moving the rack sideways would break the
 * columns.
 */
const quality = prefab(() =>
  driven(
    image(
      "horse_catch_rate_item",
      "strip_light",
      { width: 540, height: 60 },
      image("imgName", "", { x: NAME }),
      rate("lblNormal", NORMAL),
      rate("lblPremium", PREMIUM),
    ),
    HorseCatchRateItem,
  ),
);

export default prefab(() =>
  popupView(
    HorseCatchRateView,
    "horse_catch_rate_view",
    "刷新概率",
    { width: 640, height: 530 },
    messagePanel(
      "panel",
      { y: -42, width: 580, height: 376 },
      heading("品质", NAME),
      heading("普通刷新", NORMAL),
      heading("高级刷新", PREMIUM),
      cellRack("list", { y: -26, cell: quality }, use(Column, { gap: 10 })),
    ),
  ),
);
