import type { TipsManager } from "@/foundation/dialog/TipsManager";
import type { ViewManager } from "./ViewManager";

/**
 * The managers of views and tips, for what they are built of, which cannot import them. They put themselves in. Everybody
 * else takes `openView` and `showTips` of `habits`.
 */
export class Managers {
  static views: ViewManager;
  static tips: TipsManager;
}
