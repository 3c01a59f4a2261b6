import { expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { open, openEmptyScene } from "@/foundation/view/testing";
import layout from "../../../../assets/res/prefab/player_info/player_revise_name_view.prefab";

test("a new name is confirmed once, also when the player's record brings it before the answer", async () => {
  const { REVISE_NAME } = ViewConfig;
  const tips = await openEmptyScene({ [REVISE_NAME.path]: layout });
  await open(REVISE_NAME);
  for (const _ of ["record", "answer"]) EventManager.Instance.emit(EventConfig.PLAYER_NAME_CHANGE);
  expect(tips).toEqual(["改名成功"]);
});
