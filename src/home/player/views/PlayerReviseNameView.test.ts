/*
 * Opens the rename popup from its own prefab in an empty scene and compares the tips it gave with
 * those expected, once for a change that succeeded and once for a name that is refused.
 */
import { expect, test } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { open, openEmptyScene, press } from "@/foundation/view/testing";
import layout from "../../../../assets/res/prefab/player_info/player_revise_name_view.prefab";
import { playAs } from "../testing";

test("a new name is confirmed once, also when the player's record brings it before the answer", async () => {
  const { REVISE_NAME } = ViewConfig;
  const tips = await openEmptyScene({ [REVISE_NAME.path]: layout });
  await open(REVISE_NAME);
  // The second event finds the popup closing already and must add no second tip.
  for (const _ of ["record", "answer"]) EventManager.Instance.emit(EventConfig.PLAYER_NAME_CHANGE);
  expect(tips).toEqual(["改名成功"]);
});

test("whoever has a longer name than a new one may be hears how long that may be", async () => {
  const { REVISE_NAME } = ViewConfig;
  const tips = await openEmptyScene({ [REVISE_NAME.path]: layout });
  playAs({ name: "一二三四五六七八九" });
  const view = await open(REVISE_NAME);
  // Eight characters, one more than the seven allowed, though fewer than the nine of the present
  // name.
  view.seek("edName")!.getComponent(EditBox)!.text = "赵子龙天下无敌手";
  press("btnSure");
  expect(tips).toEqual(["名字最多7个字"]);
});
