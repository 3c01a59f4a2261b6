/*
 * Builds the mailbox page, with a scrolling list of mails on the paper, two bulk actions on the
 * desk and tabs in the footer. `mailItem` is the row template given to the list. The empty notice
 * is a sibling of the list and starts hidden.
 */
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { pageView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { lockTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { MailItem } from "@/home/mail/MailItem";
import { MailView } from "@/home/mail/MailView";

const CARD = { width: 718, height: 124 };
/** Height of the paper with the letters. */
const PAPER = 720;

/**
 * `dull` repeats the card's size over `ground` and starts inactive, so showing it changes the look
 * of the whole card. Title and sender are fitted to 290 from -246, so they end at 44, before the
 * rewards at 58.
 */
const mailItem = prefab(() =>
  node(
    "mail_item",
    CARD,
    use(MailItem),
    card("ground", CARD),
    image("dull", "card_dull", { ...CARD, active: false }),
    image("icon", "res/ui/mail/atlas/mail/icon_mail", { x: -302, width: 76, height: 76 }),
    text("lblTitle", "", {
      x: -246,
      y: 20,
      anchorX: 0,
      size: 28,
      bold: true,
      color: onPaper.title,
      fit: 290,
    }),
    text("lblSender", "", { x: -246, y: -22, anchorX: 0, size: 22, color: onPaper.minor, fit: 290 }),
    rewardStrip("rewards", { x: 58, width: 280, size: 76, gap: 8 }),
    redDot("red", { x: 350, y: 54 }),
  ),
);

/**
 * The list is 712 high. After the top gap of 20, five cards of 124 with four gaps of 10 take 660,
 * so five fit in full before any scrolling.
 */
export default prefab(() =>
  pageView(
    MailView,
    "mail_view",
    "邮 件",
    { footer: [tabStrip("itemTap", { x: 56, width: 610, height: 88, tab: lockTab, tabWidth: 200 })] },
    stagedPage({
      stage: { picture: "res/ui/head/post" },
      desk: {
        height: 108,
        children: [
          button("btnDelete", "删除已读", { x: -180, height: 76, kind: "jade" }),
          button("btnDraw", "一键领取", { x: 180, height: 76 }),
        ],
      },
      paper: {
        height: PAPER,
        children: [
          scrollList("itemList", {
            width: DESIGN_WIDTH,
            height: PAPER - 8,
            leftGap: 16,
            lineGap: 10,
            topGap: 20,
            wells: "paper",
            tmpPrefab: mailItem,
          }),
          emptyState("nodeEmpty", "暂无邮件", { active: false }),
        ],
      },
    }),
  ),
);
