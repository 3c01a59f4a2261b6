/*
 * Lays out the horse taming popup: a painted meadow, three horses on offer and two ways to refresh
 * them. One function builds the three offers, which differ only in place, height and facing. Each
 * offer has its own HorseCatchtem, while HorseCatchView sits on the popup with the wish, the odds
 * and the refresh buttons.
 */
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, richText, rulesButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { menuButton, paperPrice } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { moving, turning } from "@/foundation/kit/motion";
import { badge, card } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HorseCatchtem } from "@/horses/catch/HorseCatchtem";
import { HorseCatchView } from "@/horses/catch/HorseCatchView";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { attributeRack, figure } from "./cells";
import { cloud, sign } from "./sheet";

/**
 * The cards stand 218 apart and are 208 wide, which leaves 10 between them.
 */
const CARD = { width: 208, height: 290 };

/** A horse `rise` above its card, further away the higher it stands; it looks right when `turned`. */
function offer(x: number, rise: number, turned = false): NodeSpec {
  // A rise of 0 gives 0.66, and the middle horse's 96 gives 0.66 - 0.08 = 0.58. Turning negates
  // only the x scale, so the horse is mirrored and not upside down. Aura, figure and tap area all
  // add the same rise and must move together.
  const scale = 0.66 - rise / 1200;
  return node(
    "horse_catch_item",
    { x, ...CARD },
    use(HorseCatchtem),
    moving(
      image("aura", "rays_white", { y: 280 + rise, width: 330, height: 330, tint: 0xffd06a }),
      turning(16),
    ),
    figure({ y: 186 + rise, scaleX: turned ? -scale : scale, scaleY: scale }),
    node("btnHorse", { y: 286 + rise, width: 200, height: 200 }, use(Button)),
    card("card", CARD),
    image("imgQuality", "", { y: 132, width: 2 * CARD.width, height: 96, scale: 0.5 }),
    text("lblLv", "", { x: -90, y: 132, anchorX: 0, bold: true, outline: 5 }),
    badge("tagOwned", "已拥有", { x: -44, y: 132, kind: "jade" }),
    rulesButton({ x: 80, y: 132, width: 44, height: 44 }),
    text("lblName", "", { y: 80, size: 32, serif: true, fit: 184 }),
    attributeRack(192, "paper", { y: 22 }),
    paperPrice("cost", { y: -36, width: 180 }),
    button("btnTame", "驯服", { y: -96, width: 168, height: 72, red: "tameRed" }),
    image("tagTamed", `${HORSE_ART}/tamed`, { y: -76 }),
  );
}

/**
 * The plus sign and the wished horse's picture share one place on the plate, with the picture
 * drawn last.
 */
const wish = () =>
  node(
    "btnWish",
    { x: -276, y: 404, width: 104, height: 124 },
    use(Button),
    image("plate", "cell_5", { y: 14, scale: 0.76 }),
    image("signWish", "plus_large", { y: 14, scale: 0.8 }),
    image("imgWish", "", { y: 14, width: 80, height: 80, scale: 0.76 }),
    text("label", "心愿坐骑", { y: -46, size: 23, bold: true, color: "#FFF7E4", outline: 5 }),
  );

/**
 * The lower part has two columns, at x -152 and 152: each refresh button stands at y -474 with its
 * own cost or free line above it at -400.
 */
export default prefab(() =>
  popupView(
    HorseCatchView,
    "horse_catch_view",
    "驯马场",
    { height: 1140 },
    paintedHead(
      { picture: `${HORSE_ART}/meadow`, height: 480 },
      cloud(40, 410, 90),
      wish(),
      menuButton("btnRate", sign("odds"), "刷新概率", { x: 278, y: 404 }),
    ),
    node("offers", { y: -160 }, offer(-218, 10, true), offer(0, 96), offer(218, 0)),
    richText("lblSafe", "", { y: -342 }),
    text("lblFree", "", { x: -152, y: -400, size: 28, bold: true, color: onPaper.price }),
    button(
      "btnNormal",
      "普通刷新",
      { x: -152, y: -474, width: 264, kind: "jade", red: "adRed" },
      image("imgAd", "video", { x: -96 }),
    ),
    paperPrice("refreshCost", { x: 152, y: -400, width: 260, showHeld: true }),
    button("btnPremium", "高级刷新", { x: 152, y: -474, width: 264, kind: "jade" }),
  ),
);
