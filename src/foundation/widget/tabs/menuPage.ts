import { type Prefab, prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { emptyState, paperPanel } from "@/foundation/kit/panels";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";

/** Stands where a tab's page has no layout yet. */
const nothingYet = prefab(() =>
  paperPanel(
    "nodeEmpty",
    { width: 520, height: 320 },
    emptyState("notice", "正在营建，敬请期待", { y: -20 }),
  ),
);

/** Builds the page of a tab; nothing when it cannot be had, which the log tells. */
export async function loadPage({ bundle, path, tsScript }: ViewInfo): Promise<Node | undefined> {
  try {
    const layout: Prefab = await ResLoader.fetch(bundle, path, "prefab").catch((error: unknown) => {
      if (error instanceof MissingAsset) return nothingYet;
      throw error;
    });
    const page = layout.create();
    if (layout === nothingYet || page.getComponentByName(tsScript)) return page;
    page.destroy();
    throw new Error(`${path} has no ${tsScript}`);
  } catch (error) {
    console.error(`---- load view prefab error: ${error instanceof Error ? error.message : error} ----`);
    return undefined;
  }
}
