/*
 * Wording of the consent dialog; each on tag in the text pairs a handler name with the path that
 * handler is given.
 */
import type { SureTipParams } from "@/foundation/dialog/SureTipView";

export default {
  title: "用户协议和隐私政策",
  text: "请仔细阅读并同意<on click='protocolClick' param='/agreement'><color=#90ff5f>《用户协议》</color></on>和<on click='privateClick' param='/policy'><color=#90ff5f>《隐私政策》</color></on>。",
  sureStr: "同意",
  cancelStr: "拒绝",
} satisfies SureTipParams;
