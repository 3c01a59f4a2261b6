import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { hear } from "@/foundation/view/habits";
import type { List } from "@/foundation/widget/list/List";

/** Seconds in which the list goes on. */
const GLIDE = 0.3;

/**
 * One touch claims all missions that wait, and they go to the end of their list. Whoever has them before him does not go
 * along: the list glides to what is still to be done, on top. Call it before anything else that draws the list anew.
 */
export function leadOn(component: Component, list: List): void {
  const isSeen = (missionId: string) => list.getItemByListId(list.ids.indexOf(missionId)) !== undefined;
  const onClaimed = (claimed: string[]) => {
    // Once the list shows them in their new places.
    if (claimed.some(isSeen)) component.scheduleOnce(() => list.scrollView.scrollToTop(GLIDE));
  };
  hear(component, onClaimed, EventConfig.MISSION_COMPLETE);
}
