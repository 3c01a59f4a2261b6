import type { ViewInfo } from "@/foundation/config/ViewConfig";

interface Views {
  showView(view: ViewInfo, args?: unknown): unknown;
  closeView(view: ViewInfo): unknown;
  isOpen(viewName: string): boolean;
  closeAbove(view: ViewInfo): void;
  closeAllViewExceptMain(): void;
  checkIsInGeneralView(): boolean;
}

interface Tips {
  showTips(text: string): void;
}

/** Where jumps and openings show themselves. The view layer puts its managers in when it starts. */
export class Stage {
  /** The view manager. */
  static views: Views;
  /** The floating messages. */
  static tips: Tips;
}
