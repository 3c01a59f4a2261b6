import type { Node } from "@/engine/Node";
import { type VIEW_LAYER, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { BaseView } from "./BaseView";
import { GuideType } from "./GuideType";
import type { ViewLayers } from "./ViewLayers";

/** The view that a node of a layer is, if it is one. */
export const viewOf = (node?: Node) => node?.getComponent(BaseView);

/** Whether the compare view lies on the screen and not beside it. */
export const isOnScreen = ({ x, y }: Node) => x === 0 && y === 0;

const isView = (node: Node | undefined, { viewName }: ViewInfo) =>
  viewOf(node)?.viewInfo?.viewName === viewName;

/** What lies over what: answers which view the player has to do with now. */
export class ViewStack {
  /** Why nothing may open by itself now: true in a fight or an update, the guide's reason while it runs. */
  popupBan: () => boolean | string = () => false;

  protected layers!: ViewLayers;

  /** Where floating tips lie. */
  get tipsNode() {
    return this.layers.tips;
  }
  /** Where the guide's finger and masks lie. */
  get guideNode() {
    return this.layers.guide;
  }
  /** Above everything. */
  get forceNode() {
    return this.layers.force;
  }
  /** Where dialogs lie, over the veil that the topmost one needs. */
  get dialogNode() {
    return this.layers.dialog;
  }

  /** The node for a layer of the registry. */
  getLayer(layer?: VIEW_LAYER) {
    return this.layers.get(layer);
  }

  /** The view that the player has to do with now. */
  getTopView(): BaseView | undefined {
    const { boxVs, dialog } = this.layers;
    const compare = boxVs.children.findLast(isOnScreen);
    const open = dialog.children.findLast((node) => {
      const view = viewOf(node);
      return view && !view.viewInfo?.closing;
    });
    return viewOf(compare ?? open) ?? this.getContentTopView();
  }

  /** The topmost full screen. */
  getContentTopView(): BaseView | undefined {
    return viewOf(this.layers.content.children.at(-1));
  }

  /** Whether nothing but tips covers this view. */
  checkViewIsTop(entry: ViewInfo): boolean {
    const { loading, guide, boxVs, dialog, content } = this.layers;
    const nodes = [content, dialog, boxVs, guide, loading].flatMap(({ children }) => children);
    const top = nodes.findLast((node) => {
      if (!node.active || node.name === "touchMask") return false;
      return node.parent === boxVs ? isOnScreen(node) : !isTaskFinger(node);
    });
    return top?.parent === this.getLayer(entry.layer) && isView(top, entry);
  }

  /** Whether a guide, a loading screen or the compare view would lie over a dialog that opened now. */
  get coversDialogs(): boolean {
    const { loading, guide, boxVs } = this.layers;
    const covers = [...loading.children, ...guide.children.filter((node) => !isTaskFinger(node))];
    return covers.some(({ active }) => active) || boxVs.children.some(isOnScreen);
  }

  /** Whether the compare view, a loading screen or the login hides all else, also a dialog that opened now. */
  get isCovered(): boolean {
    const { boxVs, loading, force } = this.layers;
    const covers = [...loading.children, ...force.children];
    return boxVs.children.some(isOnScreen) || covers.some(({ active }) => active);
  }

  /** Whether the home screen is the topmost full screen. */
  checkIsInGeneralView(): boolean {
    return isView(this.getContentTopView()?.node, ViewConfig.MAIN);
  }

  /** Whether the player is on the first page of the talents. */
  checkIsInTalent(): boolean {
    const view = this.getTopView();
    if (!view || !isView(view.node, ViewConfig.TALENT)) return false;
    return "selectedId" in view && view.selectedId === 0;
  }

  /** Whether something may open by itself now, like the forge's compare view. */
  get canShowVsView(): boolean {
    const ban = this.popupBan();
    if (typeof ban === "string" && ban) {
      const reason = `指引阶段自动开箱打开界面_${ban}`;
      console.log("-------canShowVsView---", reason);
      DeviceStore.set(`guide_${DeviceStore.get("user_account_name")}`, reason);
    }
    if (ban) return false;
    const mayStay = (node: Node) => node.name === "touchMask" || isView(node, ViewConfig.ITEM_GET_VIEW);
    return this.dialogNode.children.every(mayStay) && this.checkIsInGeneralView();
  }
}

function isTaskFinger({ name, components }: Node) {
  if (name !== "guide_finger_view") return false;
  return components.some((one) => "guideType" in one && one.guideType === GuideType.Mission);
}
