import { VIEW_LAYER, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { ViewKey } from "./samples";

/** Full screens and windows that can be open together, each once: full screens first, since they close the windows. */
export function severalViews(): ViewKey[] {
  const entries = Object.entries(ViewConfig) as [ViewKey, ViewInfo][];
  const seen = new Set([ViewConfig.LOGIN, ViewConfig.MAIN].map(({ viewName }) => viewName));
  const fresh = entries.filter(([, { viewName }]) => {
    const isNew = !seen.has(viewName);
    seen.add(viewName);
    return isNew;
  });
  const on = (wanted: VIEW_LAYER) =>
    fresh.filter(([, { layer = VIEW_LAYER.CONTENT }]) => layer === wanted).map(([key]) => key);
  return [...on(VIEW_LAYER.CONTENT), ...on(VIEW_LAYER.DIALOG)];
}
