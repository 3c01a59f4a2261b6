import { Column } from "@/engine/components/Column";
import { Mask } from "@/engine/components/Mask";
import { RichText } from "@/engine/components/RichText";
import { ScrollView } from "@/engine/components/ScrollView";
import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { everywhere, popupView, withEdges } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { MailDescView } from "@/home/mail/MailDescView";

const LETTER = { width: 600, height: 330 };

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

export default prefab(() =>
  popupView(
    MailDescView,
    "mail_desc_view",
    "邮 件",
    { height: 840 },
    withEdges(text("lblTitle", "", { size: 30, bold: true, color: onPaper.title, fit: 600 }), { top: 134 }),
    withEdges(text("lblSender", "", { size: 22, color: onPaper.minor, fit: 600 }), { top: 176 }),
    withEdges(letter, { top: 206, bottom: 316 }),
    withEdges(
      node(
        "gifts",
        { width: 640, height: 170 },
        section("lblGifts", "附件", { y: 62 }),
        rewardStrip("rewards", { x: -320, y: -24, width: 640, size: 100 }),
      ),
      { bottom: 130 },
    ),
    withEdges(button("btnDraw", "领 取"), { bottom: 40 }),
    withEdges(button("btnDelete", "删 除", { kind: "red" }), { bottom: 40 }),
  ),
);
