import type { ViewInfo } from "@/foundation/config/ViewConfig";

/** What a tabbed window is opened with, and hands to its pages. */
export interface TabChoice {
  /** `type` of the tab that shows first. */
  selectType?: number;
}

/** One tab of a tabbed window, and the page that it leads to, which takes these arguments. */
export interface MenuTapData<Params = TabChoice> {
  /** The tab's number, its own in the window. */
  type: number;
  /** Caption. */
  iconTitle: string;
  /** Atlas of the caption's picture; not read. */
  atlas?: string;
  /** Words that become the window's title. */
  heading?: string;
  /** Picture that becomes the window's title. */
  title?: string;
  titleAtlas?: string;
  /** Picture that becomes the window's ground. */
  bgImage?: string;
  /** The page: its layout and its class. */
  view: ViewInfo<[params: Params]>;
  /** Red-dot path that the tab shows. */
  redConfig?: string;
  /** Where the page lies: 0 the frame's content area, 1 its top area, else the window's own. */
  parent?: number;
  /** Asked when the tab is chosen; false refuses it. */
  checkFun?: { callback: () => unknown; thisArg: object };
}
