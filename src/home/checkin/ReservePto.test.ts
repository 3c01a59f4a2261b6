/*
 * Plays a new server day against ReservePto and reads the outcome from one shared log. Spies take
 * the place of the features' requests and write their names into it beside the CROSS_DAY event, so
 * order can be compared as plain text. The first test drives the queued requests by stepping the
 * global schedule by hand; the second replays a reconnect. KavoGame.worldDay and the log outlive a
 * single step, so the log is emptied before each measurement.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ShopType } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { LegionBossPto } from "@/legion/boss/LegionBossPto";
import { LegionActivityPto } from "@/legion/daily/LegionActivityPto";
import { LegionPto } from "@/legion/LegionPto";
import { AlienInvadePto } from "@/pve/invasion/AlienInvadePto";
import { MarketPto } from "@/shop/market/MarketPto";
import { ReservePto } from "./ReservePto";

/** What happened, in order. */
const heard: string[] = [];

beforeAll(async () => {
  await TableManager.Instance.init();
  // Builds a spy body that logs its name, followed by the first argument when that is truthy; the
  // two market requests can thus be told apart by shop id.
  const hear = (name: string) => (shop?: number) => void heard.push(shop ? `${name} ${shop}` : name);
  vi.spyOn(AlienInvadePto, "rpc_server_alien_invade_info").mockImplementation(hear("aliens"));
  vi.spyOn(LegionPto, "rpc_server_legion_my_status").mockImplementation(hear("legion"));
  vi.spyOn(LegionActivityPto, "rpc_server_legion_active_info").mockImplementation(hear("activity"));
  vi.spyOn(LegionActivityPto, "rpc_server_legion_active_drawed").mockImplementation(hear("rewards"));
  vi.spyOn(LegionBossPto, "rpc_server_legion_boss_info").mockImplementation(hear("boss"));
  vi.spyOn(MarketPto, "rpc_server_market_info").mockImplementation(hear("shop"));
  // The fresh object as owner keeps this listener apart from those of ReservePto, which beginDay
  // removes.
  EventManager.Instance.on(EventConfig.CROSS_DAY, () => heard.push("day"), {});
});

test.each([
  ["a beginner", 1, false, ["aliens"]],
  [
    "a member of a legion",
    20,
    true,
    [
      "aliens",
      "legion",
      "activity",
      "rewards",
      "boss",
      `shop ${ShopType.LEGION_ID}`,
      `shop ${ShopType.SECRET_ID}`,
    ],
  ],
])(
  "a new day is announced to %s before the client asks what it brings, one thing a frame",
  (_, grade, isMember, asked) => {
    PlayerProgress.grade = () => grade;
    vi.spyOn(LegionPto, "inLegion").mockReturnValue(isMember);
    heard.length = 0;
    ReservePto.rpc_client_reserve_cross_day("", '{"worldDay":4}');
    // The event is emitted within the call itself, while the requests still wait for the first
    // frame.
    expect(heard).toEqual(["day"]);
    // The two frames beyond the last request prove that nothing else follows: the beginner's
    // single request is watched for three frames, the member's seven for nine.
    for (let frame = 1; frame <= asked.length + 2; frame++) {
      GlobalSchedule.Instance.update(1 / 60);
      expect(heard).toEqual(["day", ...asked.slice(0, frame)]);
    }
  },
);

test("a day that has begun during an outage is announced once, when the player is back", () => {
  ReservePto.rpc_client_reserve_cross_day("", '{"worldDay":4}');
  // Day 4 equals the day set above, so nothing is registered: 0. Day 5 is later, so the reconnect
  // runs beginDay: 1. The second 5 is no longer later, and beginDay has removed its own listener:
  // 0.
  const daysHeard = [4, 5, 5].map((worldDay) => {
    heard.length = 0;
    ReservePto.rpc_client_user_first_protocol(JSON.stringify({ mainId: 1, worldDay }));
    EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
    return heard.filter((one) => one === "day").length;
  });
  expect(daysHeard).toEqual([0, 1, 0]);
});
