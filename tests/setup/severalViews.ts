import { VIEW_LAYER, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { ViewKey } from "./samples";

/** Views that can be open together, each once: full screens first, since they close the windows. */
export function severalViews(layers = [VIEW_LAYER.CONTENT, VIEW_LAYER.DIALOG]): ViewKey[] {
  const entries = Object.entries(ViewConfig) as [ViewKey, ViewInfo][];
  const seen = new Set([ViewConfig.LOGIN, ViewConfig.MAIN].map(({ viewName }) => viewName));
  const fresh = entries.filter(([, { viewName }]) => {
    const isNew = !seen.has(viewName);
    seen.add(viewName);
    return isNew;
  });
  return layers.flatMap((wanted) =>
    fresh.filter(([, { layer = VIEW_LAYER.CONTENT }]) => layer === wanted).map(([key]) => key),
  );
}
