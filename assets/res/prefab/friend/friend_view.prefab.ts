/*
 * Builds the friends page: a count in the header, three buttons in the footer, and a list of
 * friends on paper below a painted stage. Rows come from `personRow` and add the friend's state, a
 * delete button and the actions. The empty notice shares the paper with the list and starts
 * hidden.
 */
import { prefab } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { button, pictureButton, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { pageView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { FriendItem } from "@/home/friend/FriendItem";
import { FriendView } from "@/home/friend/FriendView";
import { personRow } from "./personRow";

/** Height of the paper with the friends. */
const PAPER = 868;

/**
 * `btnGive` and `btnTake` occupy the same place, from 122 to 14 left of the row's edge, so they
 * cover each other if both are shown. The other two buttons follow leftwards with gaps of 8, and
 * `lblState` ends 12 before them.
 */
const friendItem = personRow(
  FriendItem,
  "friend_item",
  718,
  text("lblState", "", { x: -350, y: -34, anchorX: 1, size: 22, color: onPaper.minor }),
  pictureButton("btnDelete", "common/atlas/item/icon_delete", { x: -376, y: 36, width: 40, height: 40 }),
  button("btnFight", "切 磋", { x: -288, width: 100, height: 72, kind: "jade" }),
  button("btnChat", "私 聊", { x: -180, width: 100, height: 72, kind: "jade" }),
  button("btnGive", "", { x: -68, width: 108, height: 72, kind: "jade", label: "lblGive" }),
  button(
    "btnTake",
    "领 取",
    { x: -68, width: 108, height: 72 },
    redDot("red", { x: 46, y: 30, active: true }),
  ),
);

/**
 * Footer buttons are 196 wide and 206 apart, which leaves gaps of 10. The list is 8 shorter than
 * its paper.
 */
export default prefab(() =>
  pageView(
    FriendView,
    "friend_view",
    "好 友",
    {
      header: [text("lblCount", "", { x: 350, anchorX: 1, size: 26, bold: true, color: onInk.title })],
      footer: [
        button("btnApply", "好友申请", { x: -146, width: 196, height: 76, kind: "jade", red: "applyRed" }),
        button("btnInvite", "邀请有礼", { x: 60, width: 196, height: 76, kind: "jade", red: "inviteRed" }),
        button("btnFind", "添加好友", { x: 266, width: 196, height: 76 }),
      ],
    },
    stagedPage({
      stage: { picture: "res/ui/head/garden" },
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
            tmpPrefab: friendItem,
          }),
          emptyState("nodeEmpty", "还没有好友，快去结交豪杰吧", { active: false }),
        ],
      },
    }),
  ),
);
