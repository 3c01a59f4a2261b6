/*
 * Runs the lines typed into the developer console and keeps each player's list of saved ones.
 * Commands come from all registered features, and the outcome goes back as text. The second
 * registration adds commands that disturb time and connection, so that outages and day changes can
 * be tried out.
 */
import { CloseReasonType, calls as loginCalls } from "@/startup/login/protocol";
import { calls } from "@/startup/wizard/protocol";
import { clock } from "../../clock";
import { feature, features } from "../../feature";
import { catchUpWithDay } from "../../newDay";
import { Peer } from "../../Peer";
import { type Player, state } from "../../Player";
import { playersOnline } from "../../players";

/** The commands that the developer console offers: their labels and their lines. */
const saved = state(() => [
  { name: "加物品", cmd: "$add item 101000 1000", ts: 1 },
  { name: "设等级", cmd: "$set grade 60", ts: 2 },
  { name: "下一天", cmd: "$next day", ts: 3 },
  { name: "军团竞赛报名", cmd: "$legion battle sign", ts: 3 },
  { name: "军团乱斗结算", cmd: "$legion brawl settle", ts: 3 },
  { name: "断开连接", cmd: "$drop connection", ts: 4 },
  { name: "沉默二十秒", cmd: "$stay silent 20", ts: 5 },
  { name: "关服通知", cmd: "$close notice 1 服务器维护中", ts: 6 },
  { name: "错误协议", cmd: "$wrong schema", ts: 7 },
  { name: "战斗", cmd: "$fight 2 80", ts: 8 },
  { name: "战斗断线", cmd: "$fight fault cut", ts: 9 },
]);

/** Runs the longest command that the line begins with, on the words behind it. */
function execute(player: Player, line: string): string {
  // The added space makes names match whole words: "lag 100" finds "lag", but "lagging" does not.
  // Of several matches the longest name wins, so a short command cannot swallow a longer one that
  // starts alike.
  const [name, run] =
    features
      .flatMap(({ commands }) => Object.entries(commands ?? {}))
      .filter(([name]) => `${line} `.startsWith(`${name} `))
      .sort(([a], [b]) => b.length - a.length)[0] ?? [];
  if (!run) return "unknown command";
  try {
    // Arguments arrive as strings, "pay slowly 5" passing "5"; a missing one leaves the command
    // its default.
    run(player, ...line.slice(name.length).split(" ").filter(Boolean));
    return "done";
  } catch (error) {
    console.error(`[standin] $${line}`, error);
    return String(error);
  }
}

feature(calls, {
  answers: {
    rpc_server_execute(player, line) {
      player.send("rpc_client_execute_result", line, execute(player, line.trim()));
    },
    rpc_server_test_cmd_info(player) {
      // Encodes copies, so the saved lines stay plain however often they are asked for.
      const cmds = player.get(saved).map((one) => ({ ...one, cmd: encodeURIComponent(one.cmd) }));
      player.send("rpc_client_test_cmd_info", cmds);
    },
    rpc_server_test_cmd_add(player, name, cmd) {
      player.get(saved).push({ name, cmd, ts: clock.now() });
    },
  },
});

feature(loginCalls, {
  commands: {
    "next day"() {
      // The clock moves first, since the heartbeat and the catching up go by it. Players who are
      // away catch up at their next login.
      clock.toNextDay();
      for (const player of playersOnline()) {
        (player as Player<typeof loginCalls>).send("rpc_client_heartbeat", clock.now());
        catchUpWithDay(player);
      }
    },
    "drop connection"(player) {
      player.peer?.drop();
    },
    "stay silent"({ peer }, seconds = "10") {
      if (!peer) return;
      peer.isSilent = true;
      // Holds on to this connection: if the player has a new one by then, that one is left alone.
      setTimeout(() => {
        peer.isSilent = false;
      }, Number(seconds) * 1000);
    },
    "stand still"({ peer }, seconds = "10") {
      peer?.standStill(Number(seconds) * 1000);
    },
    "pass over"({ peer }, name = "") {
      // Takes the name with or without its prefix.
      peer?.deafTo.add(`rpc_server_${name.replace("rpc_server_", "")}`);
    },
    lag(_player, milliseconds = "0") {
      // Shared by all connections; "lag" alone, or with no number, sets it back to 0.
      Peer.lagMs = Number(milliseconds) || 0;
    },
    "close notice"(player, reason = String(CloseReasonType.SERVER_CLOSE), ...text) {
      // Has to go out before the connection closes.
      player.send("rpc_client_close_reason", Number(reason), JSON.stringify([text.join(" ")]));
      player.peer?.close();
    },
    "wrong schema"(player) {
      player.send("rpc_client_update_pto_str", "class_table_num:many");
    },
  },
});
