/*
 * Opens the avatar view from its prefab and follows one change of avatar, from choosing to the
 * server's new record. After each step `state` reads the label and the button from the shared
 * `view`, which must be open by then.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open, openEmptyScene, press } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import { SDK } from "@/startup/sdk/SDK";
import layout from "../../../../assets/res/prefab/player_info/head_change_view.prefab";
import { BasicPto } from "../BasicPto";
import { playerOf } from "../testing";

let view: Node;

const choose = (index: number) => {
  view.seek("headList")!.getComponent(List)!.selectedId = index;
};
/** What stands below the portrait, and whether the avatar can be put on. */
const state = () => {
  const label = view.seek("getLa")!;
  // A hidden label gives false in place of its text, so words left over in it do not count.
  return { words: label.active && label.getComponent(Label)!.text, canWear: view.seek("btnSure")!.active };
};

beforeEach(async () => {
  await openEmptyScene({ "prefab/player_info/head_change_view": layout });
});

test("the player puts on what is owned, and learns how to earn the rest", async () => {
  const send = vi.spyOn(BasicPto, "rpc_server_player_set_avatar").mockReturnValue(true);
  // The first record reports the player to the SDK, which is silenced here.
  vi.spyOn(SDK, "uploadGameRoleInfo").mockReturnValue();
  BasicPto.rpc_client_basic_info(playerOf({ avatar: "3" }));
  BasicPto.rpc_client_player_avatar_list(["0", "3"]);
  view = await open(ViewConfig.HEAD_CHANGE);
  expect(state()).toEqual({ words: "穿戴中", canWear: false });
  // Only avatars 0 and 3 are owned; index 5 falls on one that is not.
  choose(5);
  expect(state()).toEqual({ words: expect.stringMatching("开启"), canWear: false });
  choose(0);
  expect(state()).toEqual({ words: false, canWear: true });
  press("btnSure");
  expect(send).toHaveBeenCalledWith("0");

  // The server agrees first and sends the new record after it.
  BasicPto.rpc_client_player_set_avatar(1);
  // At the agreement the stored record still names avatar 3. Only this record makes 0 the one in
  // use, and its changed avatar emits the head event again, so the view can catch up.
  BasicPto.rpc_client_basic_info(playerOf({ avatar: "0" }));
  expect(state()).toEqual({ words: "穿戴中", canWear: false });
});
