import type { Component } from "@/engine/Component";
import type { Button } from "@/engine/components/Button";
import type { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager, type EventName, type Handler } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { openLock } from "@/foundation/unlock/UnlockRules";
import type { List } from "@/foundation/widget/list/List";
import type { BaseComponent } from "./BaseComponent";
import { Managers } from "./Managers";
import { noticeOthers } from "./noticeOthers";
import { knownOf, type Shown } from "./things";
import { ViewManager } from "./ViewManager";

// Small things that the screens of all features do alike.

/** The sound of a pressed button. */
export const playClick = () => AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);

/** Opens a view with what it takes; the promise ends when it stands. */
export const openView: ViewManager["showView"] = (entry, ...params) =>
  ViewManager.Instance.showView(entry, ...params);

/** Tells the player something in passing. */
export const showTips = (text: string) => Managers.tips.showTips(text);

/** Opens the rules that stand under this number in the table of texts. */
export const showRules = (textId: number) => openView(ViewConfig.TIPS_TEXT_VIEW, textId);

/** Plays an effect on a node so many times; 0 is until it is destroyed. */
export const playEffect = (name: string, node: Node, times = 1) =>
  EffectManager.Instance.showEft(name, times, null, EffectType.ACTION, node);

/** Whether a feature is still locked, in which case the player has been told why. */
export function saysLocked(unlockId: string): boolean {
  const reason = openLock(unlockId);
  if (reason) showTips(reason);
  return reason !== "";
}

/** A red mark → the path that it shows. */
const followed = new WeakMap<Node, string>();

/**
 * Shows a mark while one of these paths is red: the big one for what can be claimed or has run full, a small one for
 * what could be improved.
 */
export function showDot(mark: Node, ...paths: (string | undefined)[]): void {
  const lit = paths.filter((path) => path !== undefined && isRedDot(path));
  mark.active = lit.length > 0;
  const isUrgent = lit.some((path) => path !== undefined && RedDotManager.Instance.isUrgent(path));
  const picture = mark.getComponent(Sprite);
  if (mark.active && picture) picture.picture = `common/atlas/kit/${isUrgent ? "dot" : "dot_quiet"}`;
}

/** Lets a mark show while a path is red, for as long as its owner exists or until it is given another path. */
export function followDot(owner: BaseComponent, path: string, mark: Node): void {
  owner.deleteCb(followed.get(mark) ?? path, mark.name);
  followed.set(mark, path);
  owner.setRedCb(path, mark.name, () => showDot(mark, path));
}

/** Calls a method of its listener at each of these events, with what the event carries. */
export function hear<Name extends EventName>(
  listener: object,
  handler: Handler<Name>,
  ...events: Name[]
): void {
  for (const event of events) EventManager.Instance.on(event, handler, listener);
}

/**
 * Lets a component draw its record anew after each of these events, whatever they carry: once in a frame, since one
 * change is often told by several.
 */
export function follow(component: Component, draw: () => void, ...events: EventName[]): void {
  const redraw = () => draw.call(component);
  for (const event of events)
    EventManager.Instance.on(event, () => component.scheduleOnce(redraw), component);
}

/** The component that drives a row or a cell. */
function driverOf<Driver extends Component>(node: Node, type: abstract new () => Driver): Driver {
  const driver = node.getComponent(type);
  if (!driver) throw new Error(`the layout of ${node.name} lacks its class: driven(…, ${type.name})`);
  return driver;
}

/**
 * Fills a list with one row for each thing, and shows `nodeEmpty` while there are none. What the server has still to tell is
 * `undefined`, and leaves the list bare.
 */
export function fillList<Row extends Component, T>(
  list: List,
  type: abstract new () => Row,
  shown: Shown<T> | undefined,
  fill: (row: Row, thing: T, index: number) => void,
  nodeEmpty?: Node,
): void {
  const { things, ids } = knownOf(shown ?? []);
  list.setRenderHandler(list, (node, index) => fill(driverOf(node, type), things[index], index));
  list.ids = ids;
  if (nodeEmpty) nodeEmpty.active = shown !== undefined && !things.length;
}

/** Fills the children that a layout has given a node, one for each thing, and hides those that are left over. */
export function fillChildren<Child extends Component, T>(
  holder: Node,
  type: abstract new () => Child,
  shown: Shown<T>,
  fill: (child: Child, thing: T, index: number) => void,
): void {
  const { things, ids } = knownOf(shown);
  noticeOthers(holder, ids);
  for (const [i, child] of holder.children.entries()) {
    child.active = i < things.length;
    if (child.active) fill(driverOf(child, type), things[i], i);
  }
}

/** Calls back whenever a tab or a row of the list is chosen; a touch has its sound. */
export function whenChosen(
  list: List,
  chosen: (index: number, previous: number | null) => void = () => {},
): void {
  list.setSelectHandler(list, (_row, index, previous, byTouch) => {
    if (byTouch) playClick();
    chosen(index, previous);
  });
}

/** Writes a name in the colour of its quality, for dark ground. */
export function writeName(label: Label, name: string, quality: number): void {
  label.text = name;
  label.color = getQualityColor(quality);
}

/** Makes a button grey and deaf, or takes that back. */
export function setUsable(button: Button, isUsable: boolean): void {
  button.interactable = isUsable;
  NodeUtils.setGray(button.node, !isUsable);
}
