import { Button } from "@/engine/components/Button";
import { Node } from "@/engine/Node";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GuideActionType } from "../GuideConfig";
import type { GuideRow } from "../rows";
import { nodeFinders } from "./GuideDynamicNodeUtil";

const WRONG_PAGE = "未在正确页面执行对应步骤，期望页面";

/** The view in which a step acts, from the topmost one on; nothing when the player is somewhere else. */
export function findView(actionView: string, top: Node | undefined): Node | undefined {
  const names = actionView.split("/");
  let node = top;
  for (const [i, name] of names.slice(0, -1).entries()) {
    if (!node?.active) {
      console.warn(`${WRONG_PAGE}。${name}`);
      return undefined;
    }
    if (node.name !== name) {
      console.warn(`${WRONG_PAGE}:${name}, 当前页面是:${node.name}`);
      return undefined;
    }
    node = node.seek(names[i + 1]);
  }
  if (!node) console.warn(`${WRONG_PAGE}。${actionView}`);
  return node;
}

/** The node that holds the step's button; nothing as long as its list is not built, a text when it cannot be there. */
export function findHolder(row: GuideRow, view: Node): Node | undefined | string {
  const [kind, found] = nodeFinders.get(row.funName ?? "")?.() ?? [];
  const names = [...(row.focusNode?.split("/") ?? []), ...(kind === "node" && found ? [found] : [])];
  const holder = names.reduce<Node | undefined>((node, name) => node?.seek(name), view);
  if (!holder) return `节点不存在:${names.join("/")}`;
  const { listIndexByInfo, listIndex = 0 } = row;
  if (listIndexByInfo) return childWith(listIndexByInfo, holder);
  const place = kind === "listIndex" ? Number(found) : listIndex;
  return place ? holder.children[place - 1] : holder;
}

/** The first child whose row says this of itself. */
const childWith = (info: object, holder: Node) =>
  holder.children.find((child) => {
    const row = child.getComponent(ListItem);
    return row !== undefined && holds(row, info);
  });

/** Whether an object has all that is wanted of it, down to the last value. */
function holds(value: unknown, wanted: unknown): boolean {
  if (!isObject(wanted)) return value === wanted;
  return (
    isObject(value) && Object.entries(wanted).every(([key, inner]) => holds(Reflect.get(value, key), inner))
  );
}

const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

/** Whether the player can press a step's button from where he is. */
export function isAtHand(row: GuideRow | undefined): boolean {
  const top = ViewManager.Instance.getTopView()?.node;
  if (row?.action !== GuideActionType.ClickButton || row.actionView.split("/", 1)[0] !== top?.name)
    return false;
  const view = findView(row.actionView, top);
  const holder = view?.activeInHierarchy && findHolder(row, view);
  const button = holder instanceof Node && findButton(row, holder);
  if (!(button instanceof Node) || !button.activeInHierarchy) return false;
  return button.getComponent(Button)?.interactable !== false;
}

/** The step's button, seen or hidden; a text when there is none. */
export function findButton({ btnName }: GuideRow, holder: Node): Node | string {
  if (!btnName) return holder;
  const found = btnName.split("/").flatMap((name) => holder.seek(name) ?? []);
  return found.find((node) => node.active) ?? found[0] ?? ` ${holder.name}里没有this.focusBtnNode${btnName}`;
}
