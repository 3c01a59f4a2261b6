import { build, type NodeSpec, type Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { BaseView } from "./BaseView";
import { Managers } from "./Managers";
import { placeholder } from "./placeholder";

/** Tells the player that a page does not come; its layout is asked for again at the next touch. */
export const tellLoadFailure = () => Managers.tips.showTips("页面加载失败，请重试");

/** The layout of an entry's view, or a plain page where there is none yet; fails when it cannot be fetched. */
export async function loadLayout(entry: ViewInfo, kind = "view"): Promise<Prefab> {
  try {
    return await ResLoader.fetch(entry.bundle, entry.path, "prefab");
  } catch (error) {
    if (error instanceof MissingAsset) {
      console.warn(error.message);
      return placeholder(entry);
    }
    console.error(`---- load ${kind} prefab error: ${error instanceof Error ? error.message : error} ----`);
    tellLoadFailure();
    throw error;
  }
}

/** Builds a view from its layout; a plain page takes the place of a wrong one. */
export function buildView(entry: ViewInfo, layout: Prefab): Node {
  const { path, tsScript } = entry;
  const view = buildLayout(path, layout, () => placeholder(entry));
  if (view.getComponent(BaseView) ?? view.getComponentByName(tsScript)) return view;
  console.error(`the layout ${path} is wrong: its root does not use ${tsScript}`);
  view.destroy();
  return placeholder(entry).create();
}

/** Builds a layout; a wrong one costs a line in the log, and the stand-in takes its place. */
export function buildLayout(path: string, layout: Prefab, standIn: () => Prefab): Node {
  try {
    return layout.create();
  } catch (error) {
    console.error(`the layout ${path} is wrong at ${faultyNode(layout)}:`, error);
    return standIn().create();
  }
}

function faultyNode(layout: Prefab): string {
  try {
    return `"${faultyBelow(layout.root)}"`;
  } catch {
    return "a node that cannot even be described";
  }
}

/** The deepest node that cannot be built alone. */
function faultyBelow(spec: NodeSpec): string {
  const child = spec.children.find((one) => {
    try {
      build(one).destroy();
      return false;
    } catch {
      return true;
    }
  });
  return child ? `${spec.name}/${faultyBelow(child)}` : spec.name;
}
