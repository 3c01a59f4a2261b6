/*
 * Drives the manager view through a faked exchange with the server: first with no legion detail,
 * then with one, then with a newer one that arrives while the player is writing.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open, openEmptyScene, press } from "@/foundation/view/testing";
import { hearRequests } from "@/startup/rpc/testing";
import layout from "../../../assets/res/prefab/legion/legion_manager_view.prefab";
import { LegionPto } from "../LegionPto";
import type { LegionStatus } from "../protocol";

const OWN = "l1";
const LEGION = { name: "", icon: "3", lv: 1, totalMember: 1, exp: 0 };
let view: Node;
const box = (name: string) => view.seek(name)!.getComponent(EditBox)!;
const tell = (intro: string, force: number) =>
  LegionPto.rpc_client_legion_detail(OWN, { ...LEGION, intro, joinForce: [0, force] });

beforeEach(async () => {
  await openEmptyScene({ "prefab/legion/legion_manager_view": layout });
  hearRequests();
  // Passing through no legion before joining gives a member whose detail has not been told yet,
  // the state that the first expectation needs.
  LegionPto.rpc_client_legion_my_status({ legionId: "" } as LegionStatus);
  LegionPto.rpc_client_legion_my_status({ legionId: OWN } as LegionStatus);
  view = await open(ViewConfig.LEGION_MANAGER);
});

test("the notice can be written and saved once it is known, and a later one leaves what is being written", () => {
  const save = vi.spyOn(LegionPto, "rpc_server_legion_edit").mockReturnValue(true);
  // Pressed before any detail has come, so it must not save.
  press("btnSure");
  expect({ saves: save.mock.calls.length, canWrite: box("editNotice").enabled }).toEqual({
    saves: 0,
    canWrite: false,
  });

  tell("今晚集合", 500);
  expect({ notice: box("editNotice").text, force: box("editForce").text }).toEqual({
    notice: "今晚集合",
    force: "500",
  });
  // The notice now differs from what the view last filled in, so the second detail leaves it
  // alone. The force box still holds the "500" that was filled in and therefore takes 700.
  box("editNotice").text = "明晚集合";
  tell("后天集合", 700);
  press("btnSure");
  // The banner "3" was not touched in the view; it comes from the detail.
  expect(save).toHaveBeenCalledWith("3", "明晚集合", [0, 700]);
});
