import { RedDotConfig } from "@/foundation/config/RedDotConfig";

/** Pages of the mail, by the tag of their letters, with their red dots. */
export const MAIL_PAGES = [
  { name: "系统", dot: RedDotConfig.MAIL_TAG_0 },
  { name: "奖励", dot: RedDotConfig.MAIL_TAG_1 },
  { name: "军团", dot: RedDotConfig.MAIL_TAG_2 },
];
