import { calls } from "@/horses/protocol";
import { feature } from "../feature";
import { state } from "../Player";

/** What the four generals ride: 乌骓, 赤兔, 紫骍, 照夜玉狮子. */
const RIDDEN = [250506, 250501, 250401, 250505];
/** On offer on the catching ground: 黄骠, 飞燕, 惊帆. */
const WILD = [250201, 250301, 250402];

/** A player who has just begun has no horses. */
const stable = state(({ grade }) =>
  (grade > 1 ? RIDDEN : []).map((tmpId, i) => ({
    hid: `h${tmpId}`,
    tmpId,
    lv: 10 + 3 * i,
    stars: i,
    hookTs: 0,
  })),
);

feature(calls, {
  order: 55,
  login(player) {
    const horses = player.get(stable);
    player.send("rpc_client_horse_list", horses);
    player.send(
      "rpc_client_horse_formation",
      RIDDEN.map((_, i) => horses[i]?.hid ?? ""),
    );
  },
  answers: {
    rpc_server_horse_hook_info(player) {
      player.send("rpc_client_horse_on_hook_info", [{ onHookType: 1, canOnHookCnt: 1, hids: [] }], 0);
    },
    rpc_server_horse_catch_info(player) {
      const offered = WILD.map((tmpId) => ({ hid: "", tmpId, lv: 1, stars: 0, hookTs: 0 }));
      player.send("rpc_client_horse_catch_info", 0, 3, 0, 0, 2, offered);
    },
  },
});
