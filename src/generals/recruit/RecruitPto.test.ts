/*
 * Checks `RecruitPto` from the outside: the tests call its `rpc_client_` methods as the server
 * would, then look at requests, red dots, tips and wishes. Each test begins in an empty scene with
 * everything unlocked and no items held. The clock is a shared variable that isn't set back
 * between tests, so times count only relative to the latest push.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { loseConnection, openEmptyScene, pass, unlockAll } from "@/foundation/view/testing";
import { ItemPto } from "@/home/items/ItemPto";
import { hearRequests } from "@/startup/rpc/testing";
import type { RecruitPoolInfo } from "./protocol";
import { RecruitPto } from "./RecruitPto";

/**
 * A pool with nothing to light: no free draw and no draws made. Tests name only the fields that
 * differ.
 */
const POOL = {
  recruitId: 1,
  freeRemainTime: -1,
  wishList: [],
  isInCir: 0,
  getCountRewardId: 1,
  recruitCount: 0,
};
const tell = (...pools: Partial<RecruitPoolInfo>[]) =>
  RecruitPto.rpc_client_recruit_info(pools.map((pool) => ({ ...POOL, ...pool })));

let tips: string[];
let now = 0;
beforeEach(async () => {
  tips = await openEmptyScene();
  unlockAll();
  ServerTime.now = () => now;
  ItemPto.rpc_client_item_list([]);
  hearRequests();
});

test("the pools are asked for once when the first free draw is due, as the latest push says", () => {
  const ask = vi.spyOn(RecruitPto, "rpc_server_recruit_info").mockReturnValue();
  const askedAfter = (seconds: number) => {
    // The clock moves first, so that whatever runs during `pass` already sees the new time.
    now += seconds;
    pass(0.1);
    return ask.mock.calls.length;
  };
  // Only the first pool is waited for: the second's free draw is already due, and the third has
  // none.
  const pools = [{ freeRemainTime: 120 }, { recruitId: 2, freeRemainTime: 0 }, { recruitId: 3 }];
  tell(...pools);
  expect(askedAfter(100)).toBe(0);
  tell(...pools);
  // The second push starts the 120 seconds again: nothing after 119, one request after 120, and no
  // other in the 999 that follow. Had the first push still counted, the request would have come 20
  // seconds in.
  expect([119, 1, 999].map(askedAfter)).toEqual([0, 1, 1]);
  tell({ freeRemainTime: 5 });
  // An empty push replaces the one due in 5 seconds, so the count stays at 1.
  tell();
  expect(askedAfter(999)).toBe(1);
});

test("a free draw lights the single draw alone; tokens light both", () => {
  const dots = () => ({
    single: isRedDot(RecruitPto.getRedConfig(1, 1)),
    ten: isRedDot(RecruitPto.getRedConfig(1, 10)),
    reward: isRedDot(RedDotConfig.RECRUIT_AWARD),
  });
  tell({ freeRemainTime: 0, recruitCount: 30 });
  expect(dots()).toEqual({ single: true, ten: false, reward: true });
  // The count is still 30, but with `isInCir` at 1 the reward's dot goes out.
  tell({ recruitCount: 30, isInCir: 1 });
  expect(dots()).toEqual({ single: false, ten: false, reward: false });
  // There is no free draw now, so both dots come from the ten tokens alone.
  ItemPto.rpc_client_item_list([{ id: 103010, amount: 10 }]);
  expect(dots()).toMatchObject({ single: true, ten: true });
});

test("wishes are in force only once the server has agreed", () => {
  const wishes = [201005, 201006, 201007, 201008];
  const stored = () => RecruitPto.getRecuitInfo(1)?.wishList;
  tell({});
  RecruitPto.setWish(1, wishes);
  expect({ stored: stored(), tips }).toEqual({ stored: [], tips: [] });
  // An answer of 2 refuses and 1 agrees. Until then the stored list stays empty and no tip
  // appears.
  RecruitPto.rpc_client_recruit_wish_list(2);
  expect({ stored: stored(), tips }).toEqual({ stored: [], tips: ["心愿设置失败"] });
  RecruitPto.setWish(1, wishes);
  RecruitPto.rpc_client_recruit_wish_list(1);
  expect({ stored: stored(), tip: tips[1] }).toEqual({ stored: wishes, tip: "心愿成功启用" });
});

test("the wish list opens with what the player has wished for last, whatever the server still has to say", () => {
  const [old, first, second] = [[201005], [201006], [201007]];
  tell({ wishList: old });
  RecruitPto.setWish(1, first);
  RecruitPto.setWish(1, second);
  // A push with the old list must not hide wishes that still await an answer.
  tell({ wishList: old });
  // Answers belong to the requests in the order sent. This one settles `first`, while `second` is
  // still waiting and is what the player sees.
  RecruitPto.rpc_client_recruit_wish_list(1);
  expect(RecruitPto.getWishes(1)).toEqual(second);
  RecruitPto.rpc_client_recruit_wish_list(2);
  expect(RecruitPto.getWishes(1)).toEqual(first);
  RecruitPto.setWish(1, second);
  // A lost connection drops the wish that was never answered and brings back the last one agreed
  // to.
  loseConnection();
  expect(RecruitPto.getWishes(1)).toEqual(first);
});
