/*
 * Exercises UserCmdPto by calling its rpc_client_ methods directly, as though the server had sent
 * them, and then reading the marks, the red dots or the emitted events. Marks, client
 * configuration and lock table outlive a single test, so the configuration and table are set
 * before each one, and the marks and configuration are reset after it. The last cases check that a
 * login ends once, whichever command ends it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { UserCmdPto } from "./UserCmdPto";

const { MINE_LOG, MONTH_CARD, REC_RED } = CommonTipsConfig;

beforeEach(() => {
  ClientConfig.initWithRemote('{"surportPay":true}');
  // HY is the one feature in this lock table, so its dots are held back while YK and XRLB stay
  // open.
  TableManager.Instance.list.info_lock_lv = { HY: { id: 1, unlockCondition: 10 } };
});
afterEach(() => {
  UserCmdPto.commonTipsMap.clear();
  ClientConfig.initWithRemote("{}");
  vi.restoreAllMocks();
});

test("a mark is news until the player has seen it", () => {
  const tell = vi.spyOn(UserCmdPto, "rpc_server_common_tips_click").mockReturnValue();
  expect(UserCmdPto.getTipBoolen(MONTH_CARD)).toBe(true);
  UserCmdPto.setCommonTips(MONTH_CARD);
  expect(UserCmdPto.getTipBoolen(MONTH_CARD)).toBe(false);
  expect(tell.mock.calls).toEqual([[MONTH_CARD]]);
});

test("red dots follow the marks, and start as each feature wants", () => {
  // No mark has come for either feature, so isOnAtFirst decides: on for the month card, off for
  // the news.
  UserCmdPto.redUpdate(UnLockConfig.YK);
  UserCmdPto.redUpdate(UnLockConfig.XRLB);
  expect({
    month: isRedDot(RedDotConfig.ACTIVITY_MOUTH_TIP),
    news: isRedDot(RedDotConfig.ACTIVITY_NEW),
  }).toEqual({ month: true, news: false });
  UserCmdPto.rpc_client_common_tips(MONTH_CARD, 0);
  expect(isRedDot(RedDotConfig.ACTIVITY_MOUTH_TIP)).toBe(false);
});

test("a locked feature keeps its mark for later", () => {
  UserCmdPto.rpc_client_common_tips(CommonTipsConfig.FRIEND_APPLY, 1);
  expect(isRedDot(RedDotConfig.FRIEND_APPLY)).toBe(false);
  // The mark 1 was stored although redUpdate returned early; with the table empty HY is open, and
  // the next redUpdate finds that mark.
  TableManager.Instance.list.info_lock_lv = {};
  UserCmdPto.redUpdate(UnLockConfig.HY);
  expect(isRedDot(RedDotConfig.FRIEND_APPLY)).toBe(true);
});

test("offers show nothing where nothing may be sold", () => {
  ClientConfig.initWithRemote("{}");
  UserCmdPto.rpc_client_common_tips(REC_RED, 3);
  expect(isRedDot(RedDotConfig.ACTIVITY_REC)).toBe(false);
});

test("a feature hears of its own mark", () => {
  const heard: boolean[] = [];
  UserCmdPto.onCommonTips(MINE_LOG, (isNew) => heard.push(isNew));
  UserCmdPto.rpc_client_common_tips(MINE_LOG, 2);
  UserCmdPto.rpc_client_common_tips(MINE_LOG, 0);
  expect(heard).toEqual([true, false]);
});

test.each([
  ["its last word", () => UserCmdPto.rpc_client_user_login_finish()],
  ["the way into the game, when the server says no last word", () => UserCmdPto.rpc_client_enter_scene(1, 1)],
])("a login ends with %s, and only once", (_, end) => {
  const ended = vi.fn();
  // endLogin returns at once unless LoginRecords.areArriving, so a login has to be under way
  // first.
  EventManager.Instance.emit(EventConfig.LOGIN_CONNECT_SUCCESS);
  EventManager.Instance.on(EventConfig.USER_LOGIN_FINISH, ended, ended);
  end();
  UserCmdPto.rpc_client_enter_scene(1, 0);
  UserCmdPto.rpc_client_user_login_finish();
  // Removed before the check, so that a failed expectation leaves no listener behind for the next
  // case.
  EventManager.Instance.removeAll(ended);
  expect(ended).toHaveBeenCalledTimes(1);
});
