/*
 * Builds the popup for one mail, with title and sender in the head, a scrolling letter, the gifts
 * and a button at the foot. `letter` is made once when the module loads and is then placed by the
 * popup.
 */
import { Column } from "@/engine/components/Column";
import { Mask } from "@/engine/components/Mask";
import { RichText } from "@/engine/components/RichText";
import { ScrollView } from "@/engine/components/ScrollView";
import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { everywhere, popupView, withEdges } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { MailDescView } from "@/home/mail/MailDescView";

const LETTER = { width: 600, height: 330 };

/**
 * The mask cuts off what leaves the view. The content hangs from its top edge and hugs the text,
 * so a long letter grows downwards and can be scrolled.
 */
const letter = node(
  "text",
  LETTER,
  use(ScrollView),
  node(
    "view",
    LETTER,
    use(Mask),
    everywhere(),
    node(
      "content",
      { width: LETTER.width, anchorY: 1 },
      use(Column, { hug: true }),
      node(
        "desc",
        { width: LETTER.width },
        use(RichText, { size: 26, color: onPaper.body, align: "left", wrap: LETTER.width }),
      ),
    ),
  ),
);

/**
 * The letter's edges leave 840 - 226 - 316 = 298 for it. The gifts reach up to 130 + 170 = 300,
 * which is 16 short of the letter. Both buttons sit 40 above the foot in the same place, so only
 * one should show.
 */
export default prefab(() =>
  popupView(
    MailDescView,
    "mail_desc_view",
    "邮 件",
    { height: 840 },
    paintedHead(
      { picture: "res/ui/head/court", height: 104 },
      text("lblTitle", "", { y: 68, size: 32, serif: true, color: onInk.title, fit: 560 }),
      text("lblSender", "", { y: 28, size: 22, color: onInk.minor, fit: 560 }),
    ),
    withEdges(letter, { top: 226, bottom: 316 }),
    withEdges(
      node(
        "gifts",
        { width: 640, height: 170 },
        section("lblGifts", "附件", { y: 62 }),
        rewardStrip("rewards", { x: -320, y: -24, width: 640, size: 100 }),
      ),
      { bottom: 130 },
    ),
    withEdges(button("btnDraw", "领 取", { isLit: true }), { bottom: 40 }),
    withEdges(button("btnDelete", "删 除", { kind: "red" }), { bottom: 40 }),
  ),
);
