/*
 * Checks that each jump of a mission brings its screen to the front, and that a locked one leaves
 * the player where he was. The tests share go, which opens the host window, calls goToMission and
 * answers the view on top. A hand-written list of jumps drives them, and the first test holds that
 * list against the design tables.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openEmptyScene, pass, unlockAll } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { MissionObj } from "../MissionObj";
import { goToMission } from "./goToMission";

const views = ViewManager.Instance;
/** The window that lists the mission. */
const HOST = ViewConfig.START_UP;

/** Every screen that a mission or a way to get an item leads to, with the jumps that do. */
const DESTINATIONS: [keyof typeof ViewConfig, ...number[]][] = [
  ["PASS", 1],
  ["CAPTURE", 2],
  ["PVP_MATCH", 3],
  ["MILITARY_VIEW", 4],
  ["GENERAL", 5, 21],
  ["TREASURE_MENU", 6, 26],
  ["PASS_ONHOOK", 7],
  ["SHOP", 8],
  ["ACTIVITY", 9],
  ["SIGN_IN", 10],
  ["MINE_VIEW", 11],
  ["BOX_LV", 12],
  ["MISSION_VIEW", 13],
  ["HORSE_CATCH", 18],
  ["HORSE_ONHOOK", 19],
  ["TRIAL", 20],
  ["SEAL_VIEW", 22],
  ["MAIN", 23],
  ["TALENT", 24, 27],
  ["DEFENSE_PAVILION_VIEW", 29],
  ["MANEUVER_VIEW", 30],
  ["TRIAL_MINGJIANG", 31],
  ["ALIEN_INVADE", 32],
  ["RECRUIT_VIEW", 33],
];
/**
 * Turns the list round to one entry for each jump: ["GENERAL", 5, 21] becomes [5, "GENERAL"] and
 * [21, "GENERAL"]. The id comes first because the test title fills %i before %s.
 */
const JUMPS = DESTINATIONS.flatMap(([key, ...ids]) => ids.map((id) => [id, key] as const));

let tips: string[];
beforeEach(async () => {
  tips = await openEmptyScene();
  vi.spyOn(console, "warn").mockReturnValue();
  unlockAll();
  // Both links are replaced on the shared object itself, so go meets the same answers in each
  // test.
  Object.assign(FeatureLinks, { hasIdleIncome: () => true, matchSeason: () => ({ isAct: 1 }) });
  await views.showView(ViewConfig.MAIN);
});

/** Opens the host over all else, presses 前往 there, and answers what the player has before him then. */
async function go(jumpId: number) {
  await views.showView(HOST);
  // goToMission reads nothing of the mission but the jumpId in its config, so this bare object is
  // enough.
  goToMission({ getConfig: () => ({ jumpId }) } as MissionObj, HOST);
  // Promise callbacks that are already waiting run before this timer ends, and only then does pass
  // move the scene on.
  await new Promise((done) => setTimeout(done));
  pass(1);
  return views.getTopView()?.viewInfo;
}

test("missions and items name no other jumps, and each way to get an item has its words", () => {
  const rows = <Row>(table: string) => Object.values(TableManager.Instance.getWholeTable<Row>(table) ?? {});
  const ways = rows<{ source?: number[] }>(TableConfig.INFO_ITEMS).flatMap(({ source }) => source ?? []);
  const goals = rows<{ jumpId?: number }>(TableConfig.INFO_MISSION).flatMap(({ jumpId }) => jumpId ?? []);
  // The list may hold more jumps than the tables name, but not fewer: a new id in either table
  // fails here until DESTINATIONS has it.
  expect(JUMPS.map(([id]) => id)).toEqual(expect.arrayContaining([...new Set([...ways, ...goals])]));
  const words = (id: number) =>
    TableManager.Instance.getTable<{ desc?: string }>(TableConfig.INFO_JUMP, id)?.desc;
  expect(ways.filter((id) => !words(id))).toEqual([]);
});

test.each(JUMPS)("jump %i shows %s, also when that lies below other views", async (jumpId, key) => {
  const destination = ViewConfig[key];
  expect(await go(jumpId)).toBe(destination);
  // Covers the destination with another view, chosen by whether it has a layer. The second jump
  // must then bring it back to the front, not merely find it open.
  await views.showView(destination.layer ? ViewConfig.BAG : ViewConfig.MAIL);
  expect(await go(jumpId)).toBe(destination);
});

test("a locked destination says why, and the window stays", async () => {
  // Set after beforeEach has unlocked everything, or it would have no effect on the lock of jump
  // 3.
  PlayerProgress.grade = () => 1;
  expect(await go(3)).toBe(HOST);
  expect(tips).toHaveLength(1);
});
