/*
 * Builds the player's own profile popup for SelfInfoView, 780 high, from two blocks. The profile
 * card takes two buttons placed from its own FREE_LINE, so both follow if that line moves. Below
 * it an ink panel holds a row of four menu entries spaced 48 apart.
 */
import { row } from "@/engine/arrange";
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { inkPanel } from "@/foundation/kit/panels";
import { SelfInfoView } from "@/home/player/views/SelfInfoView";
import { FREE_LINE, profileCard } from "./profileCard";

/**
 * Turns `sign` into an icon path, so "gift" gives res/ui/main/atlas/main/icon_gift. Without `red`
 * the option is passed on as undefined; here btnSocial alone names a red mark.
 */
const entry = (name: string, sign: string, caption: string, red?: string) =>
  menuButton(name, `res/ui/main/atlas/main/icon_${sign}`, caption, { red });

/**
 * Both card buttons are offset from FREE_LINE.x: the first spans -2 to 110, the second 122 to 298,
 * which leaves 12 between them. A wider caption needs both offsets reworked.
 */
export default prefab(() =>
  popupView(
    SelfInfoView,
    "self_info_view",
    "个人信息",
    { height: 780 },
    profileCard(
      "card",
      button("btnRevise", "改名", {
        x: FREE_LINE.x + 54,
        y: FREE_LINE.y,
        width: 112,
        height: 64,
        kind: "jade",
      }),
      button("btnHeadRefresh", "更换形象", { x: FREE_LINE.x + 210, y: FREE_LINE.y, width: 176, height: 64 }),
    ),
    inkPanel(
      "account",
      { y: -274, width: 642, height: 164 },
      row(
        { gap: 48 },
        entry("btnSocial", "friend", "社 交", "socialRed"),
        entry("btnGift", "gift", "礼包码"),
        entry("btnServer", "city", "更换服务器"),
        entry("btnSetUp", "setting", "设 置"),
      ),
    ),
  ),
);
