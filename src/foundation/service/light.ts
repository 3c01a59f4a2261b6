import { RedDotManager } from "./RedDotManager";

/** Lights a red dot or puts it out. */
export function light(path: string, isLit: boolean): void {
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}

/** The same for a dot that is made at run time. */
export function insertAndLight(path: string, isLit: boolean): void {
  RedDotManager.Instance.insertNode(path);
  light(path, isLit);
}
