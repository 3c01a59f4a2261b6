/*
 * Builds a growth offer: a head with title picture, level line and buy button, a fixed panel of
 * column headings, and a list of rungs. A rung carries a free and a paid strip side by side, with
 * a lock for the paid one. The headings stay outside the list, so they don't scroll away with the
 * rungs.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { card, messagePanel, stamp } from "@/foundation/kit/panels";
import { DevelopmentGiftView } from "@/shop/growth/DevelopmentGiftView";
import { DevelopmentItem } from "@/shop/growth/DevelopmentItem";
import { BELOW_HEAD, buyButton, offerList, offerPopup, ROW, slogan, WORDS_X } from "./offerPieces";

const size = { width: ROW, height: 132 };
/**
 * Middle shared by btnGet, lblState and imgGot, which would overlap if shown together. The button
 * spans 156 to 300 and stays inside the card's edge at 321.
 */
const ACTION_X = 228;

const rung = prefab(() =>
  node(
    "development_item",
    size,
    use(DevelopmentItem),
    card("card", size),
    image("gilt", "res/ui/activity/atlas/giftPack/gilt", { x: 18 }),
    image("medal", "res/ui/activity/atlas/giftPack/medal", { x: -256 }),
    text("lblRung", "", { x: -256, size: 24, bold: true, outline: 5, fit: 78 }),
    rewardStrip("freeList", { x: -196, width: 100 }),
    rewardStrip("paidList", { x: -76, width: 190 }),
    image("imgLock", "cell_lock", { x: 116, y: 40, scale: 0.5 }),
    button(
      "btnGet",
      "领取",
      { x: ACTION_X, width: 144, height: 72 },
      redDot("red", { x: 64, y: 30, active: true }),
    ),
    text("lblState", "", { x: ACTION_X, size: 26, color: onPaper.minor }),
    stamp("imgGot", "taken", { x: ACTION_X }),
  ),
);

const heading = (words: string, x: number) => text("heading", words, { x, bold: true, color: onInk.title });

/**
 * The slogan is raised to 114 because the buy button reaches from 14 up to 78. The headings panel
 * runs from 400 to 456 below the upper edge, and the rungs start at 466.
 */
export default prefab(() =>
  offerPopup(
    DevelopmentGiftView,
    "development_gift_view",
    "成长礼包",
    {
      head: [
        image("imgTitle", "", { x: WORDS_X, y: 204, width: 360, height: 110 }),
        slogan("", "lblLevel", 114),
        buyButton(),
      ],
    },
    withEdges(
      messagePanel(
        "headings",
        { width: ROW, height: 56 },
        heading("目标", -256),
        heading("免费", -152),
        heading("购买加赠", 18),
      ),
      { top: BELOW_HEAD + 12 },
    ),
    offerList(rung, BELOW_HEAD + 78),
  ),
);
