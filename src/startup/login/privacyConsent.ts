import { ViewConfig } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { openView } from "@/foundation/view/habits";
import { hostSettings } from "@/startup/sdk/hostSettings";

/** Device key: "true" once the player has agreed. */
const AGREED_KEY = "user_private_check";

/** Where the legal documents lie. */
const DOCUMENTS = `${hostSettings.resourceDomain}/private`;

/** A link to a legal document, by the name of the handler that opens it. */
const link = (handler: string, address: string, words: string) =>
  `<on click='${handler}' param='${address}'><color=${onInk.gain}><u>${words}</u></color></on>`;

/** Asks once whether the player agrees to the terms; answers whether the game may go on. */
export async function privacyConsent(): Promise<boolean> {
  if (DeviceStore.get(AGREED_KEY)) return true;
  const agreement = link("protocolClick", `${DOCUMENTS}/user_agreement.html`, "用户协议");
  const policy = link("privateClick", `${DOCUMENTS}/privacy_policy.html`, "隐私政策");
  const agrees = await new Promise<boolean>((answer) => {
    openView(ViewConfig.PRIVATE_CONFIRM_VIEW, {
      title: "用户协议和隐私政策",
      // At this size the sentence fills its line, and the documents stand together on the next one.
      text: `<size=24>为保证您的个人隐私和安全，请仔细阅读并同意${" ".repeat(13)}${agreement} 和 ${policy}。</size>`,
      sureStr: "同意",
      cancelStr: "拒绝",
      hideCloseBtn: true,
      showMask: true,
      sureFun: () => answer(true),
      closeFun: () => answer(false),
    });
  });
  if (agrees) DeviceStore.set(AGREED_KEY, "true");
  return agrees;
}
