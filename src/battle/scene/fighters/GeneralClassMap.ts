import type { General } from "../../map/General";
import { wj201012 } from "./wj201012";
import { wj202010 } from "./wj202010";
import { wj202012 } from "./wj202012";
import { wj203010 } from "./wj203010";
import { wj204007 } from "./wj204007";
import { wj204008 } from "./wj204008";
import { wj204011 } from "./wj204011";
import { wj204012 } from "./wj204012";

/** The generals who show more than `General` does, by "wj" and their template. */
export const GeneralClassMap: Record<string, typeof General | undefined> = {
  wj201012,
  wj202010,
  wj202012,
  wj203010,
  wj204007,
  wj204008,
  wj204011,
  wj204012,
};
