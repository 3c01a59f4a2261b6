import type { NodeSpec } from "@/engine/layout";
import { pictureTab, tabStrip } from "@/foundation/kit/lists";
import { paintedHead, tabsBelow } from "@/foundation/kit/stages";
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

/** The steppe with its sun, and below it the tabs for legions and for players, whose pictures are words. */
export const boardHead = (height = 240): NodeSpec[] => [
  paintedHead({ picture: crusade("steppe"), foot: 775, height }),
  tabsBelow(
    height,
    tabStrip("tabs", {
      width: 646,
      tab(size) {
        const made = pictureTab(size);
        Object.assign(made.children.find(({ name }) => name === "typeImg")!.settings, { width: 150 });
        return made;
      },
    }),
  ),
];
