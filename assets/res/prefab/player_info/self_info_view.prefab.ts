import { column } from "@/engine/arrange";
import { prefab } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { SelfInfoView } from "@/home/player/SelfInfoView";
import { portrait } from "./portrait";
import { profileCard } from "./profileCard";

const jade = { width: 232, height: 72, kind: "jade" } as const;

export default prefab(() =>
  popupView(
    SelfInfoView,
    "self_info_view",
    "个人信息",
    { height: 990 },
    profileCard(
      "card",
      { y: 230 },
      button("btnRevise", "改名", { x: 236, y: 112, width: 120, height: 64, kind: "jade" }),
    ),
    messagePanel("stage", { y: -210, width: 642, height: 516 }),
    image("glow", "glow", { x: -150, y: -200, scale: 2.6, opacity: 130 }),
    portrait("portrait", { x: -150, y: -446, scale: 0.72 }),
    column(
      { x: 160, y: -210, gap: 20 },
      button("btnHeadRefresh", "更换形象", { ...jade, kind: "gold" }),
      button("btnSocial", "社 交", { ...jade, red: "socialRed" }),
      button("btnGift", "礼包码", jade),
      button("btnServer", "更换服务器", jade),
      button("btnSetUp", "设 置", jade),
    ),
  ),
);
