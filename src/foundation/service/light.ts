import { RedDotManager } from "./RedDotManager";

/** Whether a red dot is lit; what has no dot is never red. */
export const isRedDot = (path: string | undefined) => !!path && RedDotManager.Instance.isRedDot(path);

/** Lights a red dot or puts it out. */
export function light(path: string, isLit: boolean): void {
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}

/** The same for a dot that is made at run time. */
export function insertAndLight(path: string, isLit: boolean): void {
  RedDotManager.Instance.insertNode(path);
  light(path, isLit);
}
