/*
 * Calls the `rpc_client_` methods of BasicPto as if the server had answered, then checks the
 * events, SDK reports and requests that follow. Reports and events go into the one list `heard`,
 * so their order relative to each other is checked too. BasicPto keeps its state in statics that
 * outlive a test, which is why a base record is sent before each test and the list is emptied
 * after it.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { hearTips } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { TextTools } from "@/home/chat/TextTools";
import { hearRequests } from "@/startup/rpc/testing";
import { SDK } from "@/startup/sdk/SDK";
import { UploadRoleType } from "@/startup/sdk/SDKConst";
import { BasicPto } from "./BasicPto";
import { setType } from "./setType";
import { playerOf } from "./testing";

/**
 * Level 9, so that the record with level 10 counts as a rise.
 */
const INFO = playerOf({ grade: 9, exp: 100, force: [0, 5000] });

/** What happened, in order. */
const heard: string[] = [];

beforeAll(async () => {
  // Reaching a level and looking up a portrait both read design tables, so these must be loaded
  // before the first record arrives.
  await TableManager.Instance.init();
  PlayerProgress.worldDay = () => 3;
  hearTips();
  vi.spyOn(ViewManager.Instance, "checkIsInGeneralView").mockReturnValue(false);
  vi.spyOn(SDK, "uploadGameRoleInfo").mockImplementation((moment, { gameRoleLevel }) => {
    heard.push(`${UploadRoleType[moment]} ${gameRoleLevel}`);
  });
  const { PLAYER_GRADE_UP, FUNC_OPEN, PLAYER_EXP_UP, SET_UP_UPDATE } = EventConfig;
  const { PLAYER_HEAD_CHANGE, PLAYER_NAME_CHANGE } = EventConfig;
  // An event without an argument is noted by its own name, one with an argument by that argument:
  // FUNC_OPEN therefore shows up as the unlock id, such as "SD".
  for (const event of [
    PLAYER_GRADE_UP,
    FUNC_OPEN,
    PLAYER_EXP_UP,
    PLAYER_HEAD_CHANGE,
    PLAYER_NAME_CHANGE,
    SET_UP_UPDATE,
  ])
    EventManager.Instance.on(event, (id = event) => heard.push(id as string), {});
});

// The base record itself causes reports and events, so the list is cleared only after it.
beforeEach(() => {
  BasicPto.rpc_client_basic_info(INFO);
  heard.length = 0;
});

test("the first record reports the player and opens features without a word; later ones tell what rose", () => {
  // A base record is already stored at this point; removing it makes the next one count as the
  // first.
  Object.assign(BasicPto, { info: undefined });
  BasicPto.rpc_client_basic_info({ ...INFO, firstLoginFlag: 1 });
  UnLockData.catchUp();
  // CreateRole reports level 1 although the record says 9. There is no "player_grade_up", as a
  // rise needs an earlier record to compare with.
  expect(heard).toEqual(["EnterServer 9", "CreateRole 1", "player_exp_up"]);

  heard.length = 0;
  BasicPto.rpc_client_basic_info({ ...INFO, grade: 10 });
  const opened = "SD HD CHECKIN YKZSK XSTSLB ZHZS CZLB YK BLCB LC ZXCZLB MRJL CZHKLB SBJL SBXL XSLY CQHD";
  // The report goes out before the new record is stored; the grade event, the unlock ids and the
  // experience event follow in that order.
  expect(heard).toEqual(["LevelUp 10", "player_grade_up", ...opened.split(" "), "player_exp_up"]);
});

test("a record with another avatar and name shows both everywhere", () => {
  const info = { ...INFO, avatar: "3", name: "玄德" };
  // The second, equal record differs in nothing from the stored one, so it adds only the last
  // "player_exp_up".
  for (const _ of [1, 2]) BasicPto.rpc_client_basic_info(info);
  expect(heard).toEqual(["player_exp_up", "player_head_change", "player_name_change", "player_exp_up"]);
  expect(BasicPto.headUrl).toBe("3");
});

test("settings that the server does not know, or knows as empty, are those of a new player", () => {
  const send = vi.spyOn(BasicPto, "rpc_server_set_setting").mockReturnValue();
  BasicPto.rpc_client_setting_info([
    { k: "1", v: "" },
    { k: "4", v: "true" },
  ]);
  const values = [...BasicPto.settingInfo.values()].map(({ v }) => v);
  // The values stand in the order of `setType`, 0 to 8. Number 1 was stored empty and falls back
  // to "true"; number 4 keeps its stored "true" over the default "false".
  expect(values.join(" ")).toBe("true true true false true false false false 0");
  expect(heard).toEqual(Array(9).fill("set_up_update"));
  // Loading passes `send` as false to `setUp`, otherwise each login would send all nine settings
  // back to the server.
  expect(send).not.toHaveBeenCalled();

  BasicPto.setUp(setType.MUSIC, "false");
  expect(send).toHaveBeenCalledWith("0", "false");
});

test("a new name counts once the server agrees", () => {
  const sent = hearRequests();
  vi.spyOn(TextTools, "fliterStr").mockImplementation((name) => name.replace("曹操", "**"));
  // The zero-width space splits the forbidden word. It is taken out before the filter runs, so the
  // filter still finds the word whole.
  BasicPto.changeName("曹\u200b操");
  expect(sent).toEqual([["player_rename", "**"]]);
  BasicPto.rpc_client_player_rename(2);
  expect(BasicPto.playerInfo?.name).toBe("刘备");
  BasicPto.changeName("曹操");
  BasicPto.rpc_client_player_rename(1);
  // The server's answer holds only a result, so the new name comes from the arguments of the
  // request that it answers: the cleaned name, not the typed one.
  expect(BasicPto.playerInfo).toMatchObject({ name: "**", firstRename: 1 });
});

test("an avatar's portrait; who shows a picture of one's own has the first one's", () => {
  // The address is not a number and falls back to row 0, while "999" is a number without a row and
  // gives undefined.
  const bodies = ["3", "https://a.test/me.png", "999"].map(BasicPto.getPlayerBody);
  expect(bodies).toEqual(["body_guanyu", "body_liubei", undefined]);
});
