import { RedDotConfig } from "@/foundation/config/RedDotConfig";

/** Pages of the mail, by the tag of their letters, with their red dots. */
export const MAIL_PAGES = [
  { name: "系统", red: RedDotConfig.MAIL_TAG_0 },
  { name: "奖励", red: RedDotConfig.MAIL_TAG_1 },
  { name: "军团", red: RedDotConfig.MAIL_TAG_2 },
];
