/*
 * Checks that the message of showFatalError stays visible whatever view is open, closing or
 * opening around it. Each test opens an empty scene with a layout for the dialog, then polls with
 * eventually, since showFatalError is not awaited.
 */
import { expect, test, vi } from "vitest";
import { prefab } from "@/engine/layout";
import { eventually } from "@/engine/testing";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { confirmDialog } from "@/foundation/dialog/confirmDialog";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { showFatalError } from "./showFatalError";

const views = ViewManager.Instance;
const { SURE_TIP, MAIN } = ViewConfig;

test("the message outlasts the home screen's opening, also when it came while a question slid out", async () => {
  await openEmptyScene({ [SURE_TIP.path]: prefab(() => confirmDialog("confirm")) });
  vi.spyOn(console, "warn").mockReturnValue();
  await views.showView(SURE_TIP, {});
  // Nothing is awaited between this and showFatalError, so the message asks for the very view that
  // is just closing.
  views.closeView(SURE_TIP);
  showFatalError("系统提示", "服务器维护");
  await eventually(() => expect(views.isOpen(SURE_TIP)).toBe(true));
  // The home screen opens only once the message is up, so this shows that its opening does not
  // close the message.
  await views.showView(MAIN);
  pass(1);
  expect(views.isOpen(SURE_TIP)).toBe(true);
});

test("it lies over a loading screen, which would wait for the server for ever", async () => {
  await openEmptyScene({ [SURE_TIP.path]: prefab(() => confirmDialog("confirm")) });
  vi.spyOn(console, "warn").mockReturnValue();
  await views.showView(ViewConfig.BATTLE_LOADING);
  showFatalError("系统提示", "服务器维护");
  // Over the loading screen the message is looked for under SURE_TIP_NET_CLOSE, not SURE_TIP.
  await eventually(() => expect(views.isOpen(ViewConfig.SURE_TIP_NET_CLOSE)).toBe(true));
});
