import { RedDotManager } from "./RedDotManager";

/** Lights a red dot or puts it out. */
export function light(path: string, isLit: boolean): void {
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}
