import { GameConst } from "@/startup/config/GameConst";
import { hostSettings } from "@/startup/sdk/hostSettings";
import type { UserInfoButton, WechatServices } from "./WechatServices";

/** The button's place on the screen as it is drawn, from the upper left corner. */
const BOX = { left: 266.5, top: 757.8, width: 217, height: 77 };

/** Makes the host's button that asks who plays, at its place on this screen. */
export function loginButton(services: WechatServices): UserInfoButton {
  const { screenWidth, screenHeight, safeArea } = services.getSystemInfoSync();
  const across = screenWidth / GameConst.designWidth;
  const down = screenHeight / GameConst.designHeight;
  const height = BOX.height * down;
  return services.createUserInfoButton({
    type: "image",
    lang: "zh_CN",
    withCredentials: false,
    image: `${hostSettings.resourceDomain}/view_img/btn_dl_03.png?v=${Date.now()}`,
    style: {
      left: BOX.left * across,
      top: BOX.top * down + (safeArea?.top ?? 0),
      width: BOX.width * across,
      height,
      lineHeight: 0.8 * height,
      backgroundColor: "transparent",
      borderColor: "transparent",
      borderWidth: 2,
      borderRadius: 4,
      color: "#ffffff",
      fontSize: 20,
      textAlign: "center",
    },
  });
}
