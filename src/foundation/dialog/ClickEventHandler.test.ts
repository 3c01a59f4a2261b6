/*
 * Checks where link texts lead by calling the onLink callback that the handler sets on its
 * RichText. The destinations are replaced by spies that write into one shared array, so a single
 * comparison covers the calls, their arguments and their order.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { build, node, use } from "@/engine/layout";
import { Touch } from "@/engine/touch/Touch";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openEmptyScene } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClickEventHandler } from "./ClickEventHandler";

const seen: unknown[][] = [];

beforeEach(async () => {
  await openEmptyScene();
  seen.length = 0;
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async ({ viewName }, params) => {
    seen.push([viewName, params]);
    return engine.scene;
  });
  for (const jump of ["gotoView", "clickItemShowView", "clickTextView"] as const)
    vi.spyOn(JumpViewUtils, jump).mockImplementation((...args: unknown[]) => {
      // The third argument of clickItemShowView, the node, is cut off here, which is why the
      // expected entry ends with 1.
      seen.push([jump, ...args.slice(0, 2)]);
      return true;
    });
});

test("links lead where their texts say", () => {
  const text = engine.scene.addChild(build(node("text", {}, use(RichText), use(ClickEventHandler))));
  const click = (parameter: string, handler = "onClicked") =>
    text.getComponent(RichText)!.onLink!(handler, parameter, new Touch(1, { x: 3, y: 4 }));
  click("jumpView:28");
  text.getComponent(ClickEventHandler)!.updateArgs({ uid: 1001 });
  // Mode 2 looks the value up in the arguments, so updateArgs has to come first: "uid" becomes
  // 1001.
  click("uid:uid,2");
  click("itemId:101000");
  click("jumpTips:4");
  // Neither this nor the next click may add an entry: toString is merely inherited by the table of
  // roads, and destroy is not a listed link.
  click("toString:1");
  click("jumpView:28", "destroy");
  expect(seen).toEqual([
    ["gotoView", 28],
    ["PlayerInfoView", { uid: 1001, type: 2 }],
    ["clickItemShowView", 101000, 1],
    ["clickTextView", 4, { x: 3, y: 4 }],
  ]);
});
