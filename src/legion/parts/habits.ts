import type { Component } from "@/engine/Component";
import type { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import type { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import type { BaseComponent } from "@/foundation/view/BaseComponent";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { List } from "@/foundation/widget/List";
import { BasicPto } from "@/home/player/BasicPto";
import type { Rewards } from "../rows";

// What all the legion's screens do alike.

/** The sound of a pressed button. */
export const playClick = () => AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);

/** Opens a view. */
export const openView = (entry: ViewInfo, params?: unknown) => ViewManager.Instance.showView(entry, params);

/** Lets a mark show while a path is red, for as long as its owner exists. */
export function followDot(owner: BaseComponent, path: string, mark: Node): void {
  owner.setRedCb(path, owner.constructor.name, () => {
    mark.active = RedDotManager.Instance.isRedDot(path);
  });
}

/** Calls a method of its listener at each of these events. */
export function hear(listener: object, handler: () => void, ...events: string[]): void {
  for (const event of events) EventManager.Instance.on(event, handler, listener);
}

/** Fills a list with one row for each thing, and shows `nodeEmpty` while there are none. */
export function fillList<Row extends Component, T>(
  list: List,
  type: abstract new () => Row,
  things: readonly T[],
  fill: (row: Row, thing: T, index: number) => void,
  nodeEmpty?: Node,
): void {
  list.setRenderHandler(list, (node, index) => fill(node.getComponent(type)!, things[index], index));
  list.numItems = things.length;
  if (nodeEmpty) nodeEmpty.active = !things.length;
}

/** Shows a legion's banner by its picture name; none for "". */
export function showBanner(picture: SpriteExtends, icon: string): void {
  picture.loadSpriteFrame(icon && UrlConfig.getLegionIcon(icon));
}

/** Gives a row the card of the player's own line, or the plain one. */
export function dressCard(card: SpriteExtends, isOwn: boolean): void {
  card.picture = `common/atlas/kit/${isOwn ? "card_own" : "card"}`;
}

/** Whether this uid is the player's. */
export const isSelf = (uid?: number) => uid === BasicPto.playerInfo?.uid;

/** Makes a button grey and deaf, or takes that back. */
export function setUsable(button: Button, isUsable: boolean): void {
  button.interactable = isUsable;
  NodeUtils.setGray(button.node, !isUsable);
}

/** The item and the amount of a price in one currency. */
export function priceOf(cost: Rewards): [itemId: number, amount: number] {
  const [{ id, amount }] = rewardsToArray(cost);
  return [id, amount];
}
