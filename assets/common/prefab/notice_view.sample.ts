/*
 * Sample notice with blank lines and one coloured sentence.
 */
import type { NoticeParams } from "@/foundation/dialog/NoticeView";

export default {
  text: "各位主公：\n\n军团竞赛将于本周六20:00开启，所有军团均可报名。<color=#AD3825>获胜军团全员可得元宝500</color>。\n\n愿诸位旗开得胜！",
} satisfies NoticeParams;
