/** Looking at legions: the list of all, and the page and the members of one. */
import { calls } from "@/legion/protocol";
import { countDeed } from "../../deeds";
import { feature } from "../../feature";
import { legions, outlineOf } from "./legions";
import { entryOf, offlineTimeOf } from "./members";
import { lineOf } from "./roster";

feature(calls, {
  // A visit shows in what its first page asks for: the own legion, or the list of all.
  deeds: ["LegionOpenTemplate"],
  answers: {
    rpc_server_legion_detail(player, id) {
      countDeed(player, "LegionOpenTemplate");
      const legion = legions.find((one) => one.id === id);
      if (legion)
        player.send("rpc_client_legion_detail", id, {
          ...outlineOf(legion),
          intro: legion.intro,
          exp: legion.exp,
        });
    },
    rpc_server_legion_member(player, id) {
      const members = legions.find((one) => one.id === id)?.members ?? [];
      const rows = members.map((one) => ({
        ...lineOf(one),
        position: one.position,
        offlineTime: offlineTimeOf(one),
      }));
      player.send("rpc_client_legion_member", id, rows);
    },
    rpc_server_legion_search(player, query) {
      countDeed(player, "LegionOpenTemplate");
      const found = legions.filter(({ name }) => name.includes(query.name));
      player.send(
        "rpc_client_legion_search",
        query,
        found.map((legion) => entryOf(legion, player)),
      );
    },
  },
});
