/*
 * Sample tip with a line break and a coloured number.
 */
import type { BuffTipParams } from "@/foundation/dialog/BuffTipView";

export default {
  desc: "嘲讽:\n只能攻击施放嘲讽的目标，持续<color=#90ff5f>3</color>秒，期间受到的伤害提高",
  pos: { x: 300, y: 120 },
  x: -30,
  y: 10,
} satisfies BuffTipParams;
