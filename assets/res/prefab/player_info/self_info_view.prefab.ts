import { column } from "@/engine/arrange";
import { prefab } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { SelfInfoView } from "@/home/player/SelfInfoView";
import { portrait } from "./portrait";
import { profileCard } from "./profileCard";

const jade = { width: 200, height: 72, kind: "jade" } as const;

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
    image("stage", "res/ui/scene/terrace", { y: -206 }),
    portrait("portrait", { x: -136, y: -384, scale: 0.74 }),
    column(
      { x: 200, y: -206, gap: 20 },
      button("btnHeadRefresh", "更换形象", { ...jade, kind: "gold" }),
      button("btnSocial", "社 交", { ...jade, red: "socialRed" }),
      button("btnGift", "礼包码", jade),
      button("btnServer", "更换服务器", jade),
      button("btnSetUp", "设 置", jade),
    ),
  ),
);
