import type { NodeSettings, NodeSpec } from "@/engine/layout";
import { pictureTab, tabStrip } from "@/foundation/kit/lists";
import { UrlConfig } from "@/foundation/text/UrlConfig";

/** A piece of the crusade's atlas. */
export const crusade = (frame: string) => `res/${UrlConfig.YZ_ATLAS}/${frame}`;

/** The horde's camp, as the head of a dialog. */
export const campHead = (height: number, ...children: NodeSpec[]) => ({
  picture: crusade("steppe"),
  foot: 850,
  height,
  children,
});

/** The tabs for legions and for players, whose pictures are words. */
export const boardTabs = (place: NodeSettings = {}) =>
  tabStrip("tabs", {
    ...place,
    width: 646,
    tab(size) {
      const made = pictureTab(size);
      Object.assign(made.children.find(({ name }) => name === "typeImg")!.settings, { width: 150 });
      return made;
    },
  });
