/*
 * Runs the loaded guide table through the view news handlers and collects the ids of rows whose
 * awaited opening or closing would not finish their step.
 */
import { expect, test } from "vitest";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { ActionFinishCond } from "../GuideConfig";
import type { GuideRow } from "../rows";
import { onClosed, onOpened } from "./viewNews";

test("no step waits for a view whose coming or going means nothing", async () => {
  await TableManager.Instance.init();
  const rows = TableManager.Instance.getWholeTable<GuideRow>(TableConfig.INFO_GUIDE) ?? {};
  const endless = Object.keys(rows).filter((id) => {
    const { finishCond, finishParams, actionView } = rows[id];
    // Passes true for the press, as if the button had been pressed already.
    if (finishCond === ActionFinishCond.ViewOpen)
      return onOpened(rows[id], true, finishParams?.viewName ?? "", "") !== true;
    return finishCond === ActionFinishCond.ViewClose && onClosed(rows[id], actionView, actionView) !== true;
  });
  // Comparing ids rather than a count makes a failure name the rows.
  expect(endless).toEqual([]);
});
