import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, stamp } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { FriendInviteItem } from "@/home/friend/FriendInviteItem";
import { FriendInviteView } from "@/home/friend/FriendInviteView";

const CARD = { width: 642, height: 164 };
const ACTION = { x: 223, y: -22, width: 144, height: 72 } as const;

const inviteItem = prefab(() =>
  node(
    "friend_invite_item",
    CARD,
    use(FriendInviteItem),
    card("ground", CARD),
    text("lblName", "", { x: -299, y: 52, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
    text("lblProgress", "", { x: 223, y: 50, size: 26, bold: true, color: onPaper.body }),
    rewardStrip("rewards", { x: -301, y: -22, width: 420 }),
    button("btnInvite", "邀 请", { ...ACTION, kind: "jade" }),
    button("btnDraw", "领 取", ACTION),
    stamp("stamp", "taken", { x: 223, y: -22 }),
  ),
);

export default prefab(() =>
  headedPopup(
    FriendInviteView,
    "friend_invite_view",
    "邀请有礼",
    { height: 860, head: { picture: "res/ui/head/feast", height: 190 } },
    scrollList("itemList", {
      y: -44,
      width: 642,
      height: 712,
      lineGap: 10,
      topGap: 12,
      tmpPrefab: inviteItem,
    }),
  ),
);
