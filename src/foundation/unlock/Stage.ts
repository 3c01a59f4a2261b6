import type { ViewEntry, ViewInfo, ViewParams } from "@/foundation/config/ViewConfig";

interface Views {
  showView<Entry extends ViewEntry>(view: Entry, ...params: ViewParams<Entry>): unknown;
  closeView(view: ViewInfo): unknown;
  endView(view: ViewInfo): void;
  closeOver(view: ViewInfo): void;
  isOpen(viewName: string): boolean;
  closeAbove(view: ViewInfo): void;
  closeAllViewExceptMain(): void;
  checkIsInGeneralView(): boolean;
  checkViewIsTop(view: ViewInfo): boolean;
  readonly isOpening: boolean;
  readonly isCovered: boolean;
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
