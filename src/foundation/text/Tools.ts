import type { Component, ComponentClass } from "@/engine/Component";
import type { Node } from "@/engine/Node";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { bytesCount } from "./bytesCount";
import * as DurationText from "./DurationText";
import * as MapTools from "./MapTools";
import * as NumberText from "./NumberText";
import * as QualityArt from "./QualityArt";

export { TimeDescStyle, TimeType } from "./DurationText";

/** All that turns the game's data into what the player sees, under one name. */
export const Tools = {
  ...NumberText,
  ...MapTools,
  ...DurationText,
  ...QualityArt,
  openLock,
  bytesCount,

  /** The value of a parameter in a web address, whatever the case of its name; empty when there is none. */
  getUrlParam(address: string, name: string) {
    const query = new URLSearchParams(address.replace(/^[^?]*\??|#.*$/g, ""));
    return [...query].find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? "";
  },

  /** The node's component of this class; a node that has none gets one. */
  getNodeComByScript: <T extends Component>(node: Node, type: ComponentClass<T>): T =>
    node.getComponent(type) ?? node.addComponent(type),
};
