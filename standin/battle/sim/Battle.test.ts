/*
 * Runs whole fights in memory, without a room, a connection or a clock: a `Battle` is made from
 * two armies and a seed, fighters are deployed, and `tick` is called until the fight is over. The
 * tests then judge the score or the commands in the collected frames. The seeds are fixed, so a
 * failure can be repeated.
 */
import { expect, test, vi } from "vitest";
import { BattleCmd } from "@/battle/BattleConst";
import { BattleType } from "@/battle/BattleType";
import { teamOf } from "../../people";
import { table } from "../../tables";
import type { Army } from "../Fight";
import { Battle } from "./Battle";

/**
 * Without `gids` the force also serves as the id from which `teamOf` picks the team. 30 stars give
 * every named general all three breakthroughs, 30 / 8 rounded down, and with them the gift that
 * some have.
 */
const armyWith = (force: number, gids?: number[]): Army => ({
  name: "",
  grade: 70,
  force,
  generals: gids?.map((gTmpId) => ({ gTmpId, star: 30 })) ?? teamOf(force, 70),
});
const own = (gids?: number[]) => ({
  ...armyWith(100_000, gids),
  soldiers: [{ sid: 101, cnt: 10, grade: 70 }],
});

/** Fights to the end; answers the first scene and all frames. */
function fightOut(battle: Battle) {
  // The scene holds what the defenders were given on entering, such as their statuses, so it has
  // to count as a frame. Where the player defends, `deployAll` deploys nobody and the waves come
  // by themselves.
  const frames = [battle.scene];
  battle.deployAll();
  while (!battle.isOver) frames.push(battle.tick());
  return frames;
}

const starsOf = ({ score }: Battle) => score.starInfoList.filter(Boolean).length;

/**
 * The values of a numeric enum include its names, which are dropped here.
 */
const KINDS = Object.values(BattleType).filter((type) => typeof type === "number");
const BOSSES = [BattleType.LegionBoss, BattleType.AlienInvade];

test.each(KINDS.filter((type) => !BOSSES.includes(type)))("force decides a fight of kind %i", (type) => {
  // The player's force is 100,000, so the opponents have 0.3 times and 6 times as much.
  const battles = [30_000, 600_000].map((force) => new Battle(type, own(), armyWith(force), 1));
  battles.forEach(fightOut);
  expect(battles.map(starsOf)).toEqual([3, 0]);
});

test.each(BOSSES)(
  "the boss of kind %i outlasts the fight, and takes about ten times the player's force",
  (type) => {
    const battle = new Battle(type, own(), armyWith(1e9), 1);
    fightOut(battle);
    expect(starsOf(battle)).toBe(0);
    // Ten times 100,000 is 1e6, so damage between 600,000 and 1,400,000 passes.
    expect(Math.abs(battle.score.damage / 1e6 - 1)).toBeLessThan(0.4);
  },
);

test("the same seed gives the same fight, unless the player deploys elsewhere", () => {
  const [first, second, third] = [0, 0, 0].map(
    () => new Battle(BattleType.Friend, own(), armyWith(90_000), 5),
  );
  // One soldier goes to the corner first; `deployAll` then places the others as usual.
  third.deploy(101, [0, 0]);
  const frames = fightOut(first);
  expect(fightOut(second)).toEqual(frames);
  // Leaves out the scene and the first 19 ticks: the fights must still differ later, not just in
  // how they open.
  expect(fightOut(third).slice(20)).not.toEqual(frames.slice(20));
});

test("only who is there can be deployed, once, and only where it is allowed", () => {
  const battle = new Battle(BattleType.Friend, own([201001]), armyWith(1), 1);
  // In turn: a row too far up, a column beyond the map, a general who is not in the army, the last
  // row allowed, and the same general again. The refused tries do not use him up.
  const tries = [
    [201001, 3, 11],
    [201001, 22, 3],
    [202001, 3, 3],
    [201001, 3, 10],
    [201001, 3, 10],
  ];
  expect(tries.map(([id, ...tile]) => battle.deploy(id, tile))).toEqual([false, false, false, true, false]);
});

test("without a deployment the fight starts when the deploy phase is over, and lasts its time", () => {
  const battle = new Battle(BattleType.LegionBattle, own(), armyWith(1), 1);
  const frames = [];
  while (!battle.isOver) frames.push(battle.tick());
  // The start comes in the tick at 100. Nobody is deployed, so time alone ends the fight, 900
  // ticks later, and that last tick sends a frame too: 100 + 900 + 1 = 1,001.
  expect({ start: frames.findIndex((frame) => frame[BattleCmd.BattleStart]), frames: frames.length }).toEqual(
    { start: 100, frames: 1001 },
  );
});

test("a general whose skill nobody here knows yet strikes plain blows, and the terminal says so once", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const generals = table("info_generals");
  // The table is shared with the battle, which is how the fight finds this general, and why he has
  // to be removed afterwards.
  generals[299_999] = { ...(generals[201_001] as object), name: "新将", skill: "jn299999" };
  const frames = fightOut(new Battle(BattleType.Friend, own([299_999]), armyWith(110_000, [299_999]), 1));
  delete generals[299_999];
  const kinds = new Set(frames.flatMap((frame) => Object.keys(frame).map(Number)));
  expect([BattleCmd.Attack, BattleCmd.PerformSkill].map((kind) => kinds.has(kind))).toEqual([true, false]);
  // He stands on both sides, yet there is one warning, not one for each of the two.
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/新将.*jn299999/)]]);
  warn.mockRestore();
});

test("every skill is cast and every status given, each with its end, and every command is sent", () => {
  // The number in a skill's key is also the id of the general who is sent to cast it.
  const gids = Object.keys(table("info_skill")).map((key) => Number(key.slice(2)));
  const frames = gids.slice(0, 12).flatMap((_, i) => {
    // Deals the generals out over twelve fights: the first gets places 0, 12, 24 and so on. Both
    // sides field the same team.
    const team = gids.filter((_, place) => place % 12 === i);
    const battle = new Battle(BattleType.Friend, own(team), armyWith(110_000, team), i);
    const all = fightOut(battle);
    // What is still running when the fight stops has had no end sent, so it is added to the ended
    // ones below.
    const open = battle.field.fighters.flatMap(({ casts, statuses }) => [
      ...casts,
      ...statuses.map(({ id }) => id),
    ]);
    const begun = all.flatMap((frame) => [
      ...(frame[BattleCmd.PerformSkill] ?? []),
      ...(frame[BattleCmd.AddStatus] ?? []),
    ]);
    const ended = all.flatMap((frame) => [
      ...(frame[BattleCmd.InterruptSkill] ?? []),
      ...(frame[BattleCmd.RemoveStatus] ?? []),
    ]);
    // Lists are compared, not sets, so an end that is missing or sent twice fails as well.
    expect([...ended.map(({ id }) => id), ...open].sort()).toEqual(begun.map(({ id }) => id).sort());
    return all;
  });
  const typesOf = (kind: BattleCmd.PerformSkill | BattleCmd.AddStatus) =>
    new Set(frames.flatMap((frame) => frame[kind]?.map(({ type }) => type) ?? []));
  expect(typesOf(BattleCmd.PerformSkill)).toEqual(new Set(Object.keys(table("info_skill"))));
  expect(typesOf(BattleCmd.AddStatus)).toEqual(new Set(Object.keys(table("info_buffs"))));
  const kinds = new Set(frames.flatMap((frame) => Object.keys(frame).map(Number)));
  const unsent = Object.values(BattleCmd).filter((kind) => typeof kind === "number" && !kinds.has(kind));
  // A command added to the enum fails here until one of these fights sends it.
  expect(unsent).toEqual([BattleCmd.FrameUpdate, BattleCmd.MovePath]);
});
