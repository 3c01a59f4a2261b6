/*
 * Drives rewarded plays from request to bonus, with the senders, the host's video, the sound and
 * the tips replaced by spies that mostly write into one list, so that a test can compare the order
 * of effects. A play goes from play() through a credential from rpc_client_ads_request to
 * endVideo. The handler and RewardAdPto keep static state, so a test has to end its play and its
 * report before the next one starts.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { hearTips } from "@/foundation/view/testing";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { firstRequests } from "@/startup/requestQueue";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import type { AdCallback } from "@/startup/sdk/BaseSdk";
import { SDK } from "@/startup/sdk/SDK";
import { RewardAdHandler } from "./RewardAdHandler";
import { RewardAdPto } from "./RewardAdPto";

const NOW = 5000;

/** What has happened, in order. */
let seen: string[];
/** The host reports how the video ended. */
let endVideo: AdCallback;

const play = () => RewardAdHandler.playAd(9, (ok, ended) => seen.push(`callback ${ok} ${ended}`));
/** The server answers what came later than these requests. */
const passOver = (sender: unknown) => EventManager.Instance.emit(EventConfig.CALL_PASSED_OVER, sender);
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) GlobalSchedule.Instance.update(1);
};

beforeAll(async () => {
  await TableManager.Instance.init();
  // A plain assignment, which vi.restoreAllMocks() does not undo, so the time holds for all tests.
  ServerTime.now = () => NOW;
  RewardAdHandler.init();
});

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, "error").mockReturnValue();
  seen = [];
  GameConst.setUpAppConfig({ internalDebug: false });
  // The real method answers true, with which onCredential would end a play as watched and never
  // reach SDK.showAd.
  vi.spyOn(ClientConfig, "isAdTest").mockReturnValue(false);
  vi.spyOn(AudioManager.ins, "pauseGameSound").mockImplementation(() => void seen.push("silence"));
  vi.spyOn(AudioManager.ins, "resumeGameSound").mockImplementation(() => void seen.push("sound"));
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void seen.push(text));
  // The push returns the new length, at least 1, so the sender answers true; the handler keeps a
  // play only then.
  vi.spyOn(RewardAdPto, "rpc_server_ads_request").mockImplementation((id) => seen.push(`request ${id}`) > 0);
  vi.spyOn(RewardAdPto, "rpc_server_ads_finish").mockImplementation(
    (id, credential) => seen.push(`finish ${id} ${credential}`) > 0,
  );
  vi.spyOn(SDK, "showAd").mockImplementation((_, callback) => {
    endVideo = callback;
  });
  return () => {
    // No report waits for the next test.
    passOver(RewardAdPto.rpc_server_ads_finish);
    GameConst.setUpAppConfig({});
  };
});

// The third case shows that advertisement 9 allows 2 plays: 2 - 2 leaves 0, and with one watched 2
// - 1 leaves 1. Advertisement 1 has a count below 0, so 99 plays still leave 1, but 5010 - 5000
// makes it wait 10 seconds.
test.each([
  ["has never been watched, as far as the client knows", 11, undefined, { left: 0, wait: 0, canPlay: false }],
  ["has a play left", 9, { cnt: 1, ts: NOW }, { left: 1, wait: 0, canPlay: true }],
  ["was watched as often as allowed", 9, { cnt: 2, ts: 0 }, { left: 0, wait: 0, canPlay: false }],
  ["has no limit but must wait", 1, { cnt: 99, ts: NOW + 10 }, { left: 1, wait: 10, canPlay: false }],
])("counts an advertisement that %s", (_, id, counter, counts) => {
  if (counter) RewardAdPto.rpc_client_ads_info([{ id, ...counter }]);
  // The methods can be taken off the class because they name RewardAdHandler instead of using
  // this.
  const { getAdLeftPlayCnt, getAdCdWithSec, checkAdCanPlay } = RewardAdHandler;
  expect({ left: getAdLeftPlayCnt(id), wait: getAdCdWithSec(id), canPlay: checkAdCanPlay(id) }).toEqual(
    counts,
  );
});

test.each<[string, Parameters<AdCallback>, string[]]>([
  ["watched", [true, true], ["finish 9 one", "callback true true"]],
  ["left early", [true, false], ["callback true false", "广告未播放完成"]],
  ["broken", [false, false, new Error("获取广告位ID失败")], ["callback false false", "获取广告位ID失败"]],
])("a video that is %s", (_, result, outcome) => {
  play();
  // Ignored, as the first play is still under way: only one request is expected.
  play();
  RewardAdPto.rpc_client_ads_request("one");
  endVideo(...result);
  // The play is already gone, so the handler's callback returns before it could report or resume
  // the sound twice.
  endVideo(...result);
  expect(seen).toEqual(["request 9", "silence", "sound", ...outcome]);
});

test("a host that says nothing of its video keeps nobody waiting, and may still say that it was watched", () => {
  const now = vi.spyOn(GlobalSchedule.Instance, "now").mockReturnValue(0);
  play();
  RewardAdPto.rpc_client_ads_request("one");
  // At 60,000 ms the play is past the 30,000 of LONGEST_LOADING, so isPlaying is false. It stays
  // stored, though, and a late end still brings the report.
  const waits = [0, 60_000].map((time) => {
    now.mockReturnValue(time);
    return RewardAdHandler.isPlaying(9);
  });
  endVideo(true, true);
  // The report goes out before the callback, which makes it the last entry but one.
  expect({ waits, last: seen.at(-2) }).toEqual({ waits: [true, false], last: "finish 9 one" });
});

test("a host that never says how a video has ended costs the player no later one", () => {
  const now = vi.spyOn(GlobalSchedule.Instance, "now").mockReturnValue(0);
  play();
  RewardAdPto.rpc_client_ads_request("silent");
  // Beyond the 180,000 ms of LONGEST_PLAY, so the next request ends the silent play as failed,
  // without a report, and takes its place.
  now.mockReturnValue(200_000);
  play();
  RewardAdPto.rpc_client_ads_request("next");
  endVideo(true, true);
  expect(seen.filter((word) => /request|finish/.test(word))).toEqual([
    "request 9",
    "request 9",
    "finish 9 next",
  ]);
});

test("shows card holders no video, and nobody one while advertisements are tested", () => {
  RewardAdHandler.vipPlayAd(9, () => {});
  RewardAdPto.rpc_client_ads_request("vip");
  vi.spyOn(ClientConfig, "isAdTest").mockReturnValue(true);
  play();
  RewardAdPto.rpc_client_ads_request("test");
  expect(SDK.showAd).not.toHaveBeenCalled();
  // The first play has an empty callback and leaves no callback entry.
  expect(seen).toEqual(["request 9", "finish 9 vip", "request 9", "finish 9 test", "callback true true"]);
});

test.each([
  ["a refusal, which has no words", () => passOver(RewardAdPto.rpc_server_ads_request)],
  ["a lost connection", () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN)],
  ["a reconnection", () => EventManager.Instance.emit(EventConfig.GAME_RECONNECT)],
])("makes room for the next request after %s", (_, happen) => {
  play();
  happen();
  play();
  expect(seen).toEqual(["request 9", "callback false false", "request 9"]);
  // The second play has no credential yet, so a lost connection ends it; left in place, it would
  // block the next test's request.
  EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
});

test("a request that cannot leave keeps no other one out", () => {
  // The one-time answer replaces the spy's own function for this call, so nothing is written to
  // the list and no play is stored. Only the second call leaves an entry.
  vi.mocked(RewardAdPto.rpc_server_ads_request).mockReturnValueOnce(false);
  play();
  play();
  expect(seen).toEqual(["request 9"]);
  EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
});

test("a credential that comes after all is not taken for the next play's", () => {
  play();
  passOver(RewardAdPto.rpc_server_ads_request);
  play();
  RewardAdPto.rpc_client_ads_request("late");
  // The first credential has already started the video. This one only replaces it in the play, and
  // the report reads the credential when the video ends.
  RewardAdPto.rpc_client_ads_request("own");
  endVideo(true, true);
  expect(seen).toContain("finish 9 own");
});

test("reports a video again after a reconnection, unless the server has counted it", () => {
  RewardAdPto.rpcServerAdsFinish(12, "one");
  // Drops the entry of the first sending, so that only what is sent after a reconnection counts.
  seen = [];
  // The counters come before the first requests, so a report they settle is not sent again. With 0
  // nothing exceeds the stored count and the report is repeated; with 1 it is settled, and the
  // list keeps its single entry.
  const enter = (cnt: number) => {
    RewardAdPto.rpc_client_ads_info([{ id: 12, cnt, ts: 0 }]);
    firstRequests.start();
    pass(5);
  };
  enter(0);
  expect(seen).toEqual(["finish 12 one"]);
  enter(1);
  expect(seen).toEqual(["finish 12 one"]);
});

test.each([
  ["by counting nothing", () => RewardAdPto.rpc_client_ads_info([{ id: 9, cnt: 0, ts: 0 }])],
  ["without a word", passOverRequests],
])("a report that the server refuses %s, like one of yesterday, is not sent again", (_, refuse) => {
  // Brings back the real senders, since both refusals are matched with the calls that PendingCall
  // knows.
  vi.restoreAllMocks();
  hearTips();
  const sent = hearRequests();
  const enter = () => {
    firstRequests.start();
    pass(5);
  };
  RewardAdPto.rpcServerAdsFinish(9, "yesterday");
  // Forgets the calls but not the report, which RewardAdPto.watched still holds; the first enter()
  // therefore sends it a second time.
  PendingCall.forgetAll();
  enter();
  refuse();
  enter();
  const report = ["ads_finish", 9, "yesterday"];
  // One entry from the first sending and one from the first enter(); the second enter() adds none,
  // because the refusal has settled the report.
  expect(sent).toEqual([report, report]);
});
