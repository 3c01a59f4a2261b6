import { GameConst } from "@/startup/config/GameConst";

/** Keeps the views that compare a new magical or talent from opening by themselves, but for those that are named. */
export function banCompareViews(reason: string, ...wanted: (string | undefined)[]): void {
  GameConst.SYS_GUIDE_BAN_OPENVS = wanted.includes("BoxMaVsView") ? "" : reason;
  GameConst.SYS_GUIDE_BAN_OPEN_TALENT_VS = wanted.includes("talent_vs_view") ? "" : reason;
}

/** Takes back `banCompareViews`. */
export const allowCompareViews = () => banCompareViews("");
