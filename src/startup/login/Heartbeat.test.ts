import { beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { Heartbeat } from "./Heartbeat";
import { UserCmdPto } from "./UserCmdPto";

const events = EventManager.Instance;
let answers: boolean;
let seen: string[];

let now = 0;
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) {
    now += 1000;
    GlobalSchedule.Instance.update(1);
  }
};

beforeEach(() => {
  seen = [];
  GlobalSchedule.Instance.now = () => now;
  vi.spyOn(UserCmdPto, "rpc_server_heartbeat").mockImplementation(() => {
    seen.push("beat");
    if (answers) events.emit(EventConfig.HEARTBEAT_BACK, 1000);
  });
});

test("notices a network that dies without a word, but not a server that never answers", () => {
  new Heartbeat(() => {
    seen.push("silence");
    events.emit(EventConfig.GAME_NETWORK_DISCONN);
  });
  answers = false;
  events.emit(EventConfig.USER_LOGIN_FINISH);
  pass(45);
  expect(seen).toEqual(["beat", "beat"]);
  answers = true;
  pass(30);
  answers = false;
  pass(100);
  expect(seen).toEqual(["beat", "beat", "beat", "beat", "silence"]);
});
