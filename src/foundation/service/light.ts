import { RedDotManager } from "./RedDotManager";

/** Whether a red dot is lit; what has no dot is never red. */
export const isRedDot = (path: string | undefined) => !!path && RedDotManager.Instance.isRedDot(path);

/** Lights a red dot or puts it out. */
export function light(path: string, isLit: boolean): void {
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}

/** Lights a red dot that the tree may not have yet, or puts it out. */
export function insertAndLight(path: string, isLit: boolean): void {
  RedDotManager.Instance.insertNode(path);
  light(path, isLit);
}
