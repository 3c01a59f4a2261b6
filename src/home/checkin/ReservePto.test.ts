import { beforeAll, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { TableManager } from "@/foundation/service/TableManager";
import { dailyRequests } from "./dailyRequests";
import { ReservePto } from "./ReservePto";

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  await TableManager.Instance.init();
});

test("a new day is announced before the features ask for it, one a frame, in their order", () => {
  const heard: string[] = [];
  const ask = (rank: number, name: string, when?: () => boolean) =>
    dailyRequests.register({ rank, fun: () => heard.push(name), when });
  ask(20, "legion");
  ask(30, "shop", () => false);
  ask(10, "aliens");
  EventManager.Instance.on(EventConfig.CROSS_DAY, () => heard.push("day"), {});
  const frame = () => GlobalSchedule.Instance.update(1 / 60);

  ReservePto.rpc_client_reserve_cross_day("", '{"worldDay":4}');
  expect(heard).toEqual(["day"]);
  frame();
  expect(heard).toEqual(["day", "aliens"]);
  for (let i = 0; i < 5; i++) frame();
  expect(heard).toEqual(["day", "aliens", "legion"]);
});
