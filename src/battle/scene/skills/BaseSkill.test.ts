/*
 * Casts skills on a staged fight by sending it the server's messages, then lets frames pass and
 * looks at who was hurt, which effects show and whether the caster is still busy. `cast` must come
 * first in a test: it builds the fight and empties the shared `hurt` list. Every test gets an
 * empty scene and leaves its fight afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openEmptyScene } from "@/foundation/view/testing";
import type { SkillInfo } from "../../map/commands";
import { FightSide } from "../../map/GameObjConst";
import { MapUtil } from "../../map/MapUtil";
import { BattleObjectLayer } from "../BattleObjectLayer";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import { general, leaveFight, pass, send, showing, soldier, stageFight } from "../testing";

const { SideAttack, SideDefence } = FightSide;
const fighter = (fid: number) => BattleObjectLayer.ins!.getObjByFid(fid)!;

/** The fids that were visibly hurt, in order. */
let hurt: number[];

/** The general casts his own skill as fighter 1; 2, 3 and 4 stand ever further up the map, with a soldier of his. */
function cast(gid: number, skillInfo: SkillInfo, side = SideAttack) {
  const foe = side === SideAttack ? SideDefence : SideAttack;
  // Fighters 2, 3 and 4 stand in rows 8, 12 and 16 of the caster's column.
  const foes = [2, 3, 4].map((id) => general(id, 201002, [10, 4 * id], foe));
  const { field } = stageFight([general(1, gid, [10, 2], side), ...foes, soldier(5, 101, [10, 9], side)]);
  hurt = [];
  for (const one of field.fightObjs.values())
    vi.spyOn(one, "clientHurt").mockImplementation(() => void hurt.push(one.fid));
  send("ADD_STATUS", { id: 1, to: 1, type: "tp_buff1", args: [1] });
  send("ADD_SKILL", { caster: 1, id: 9, type: `jn${gid}`, skillInfo });
}

/** Lets time pass until it holds, and answers the seconds that it took. */
function until(holds: () => unknown) {
  // Gives up after 300 frames, five seconds, so a condition that never holds fails the test's
  // expectation instead of hanging it.
  let frames = 0;
  for (; !holds() && frames < 300; frames++) pass(1 / 60);
  return frames / 60;
}

beforeEach(() => openEmptyScene());
afterEach(leaveFight);

test("five thrusts come a tenth of a second apart, and end the skill", () => {
  // No fighter has the fid 77; the skill has to get by without him.
  cast(202006, { tids: [2, 77] });
  until(() => hurt.length);
  // Timed from the first hit: five thrusts have four gaps, hence 0.4.
  expect(until(() => !fighter(1).doSkillAction)).toBeCloseTo(0.4);
  expect(hurt).toEqual([2, 2, 2, 2, 2]);
});

test("arrows to three targets end the skill when the third lands", () => {
  cast(203011, { tids: [2, 3, 4] });
  until(() => !fighter(1).doSkillAction);
  expect(hurt).toEqual([2, 3, 4]);
});

test("no more arrows leave for a target that has died, and the server's end frees the caster", () => {
  cast(203002, { tids: [4] });
  until(() => showing("tx_jn_ty_jian_pro"));
  send("DIE", { id: 4 });
  pass(0.5);
  expect({ arrows: showing("tx_jn_ty_jian_pro"), isCasting: fighter(1).doSkillAction }).toEqual({
    arrows: 1,
    isCasting: true,
  });
  // The death of the only target does not end the cast; this message does.
  send("REMOVE_SKILL", { id: 9, intr: 0 });
  expect(fighter(1).doSkillAction).toBe(false);
});

test("a charge that is broken off vanishes, and nothing follows", () => {
  cast(202004, { tids: [2] });
  pass(0.5);
  expect(showing("tx_jn_ty_xuli")).toBe(1);
  send("REMOVE_SKILL", { id: 9, intr: 1 });
  expect({ charges: showing("tx_jn_ty_xuli"), isCasting: fighter(1).doSkillAction }).toEqual({
    charges: 0,
    isCasting: false,
  });
  // Long enough for a blow that was still pending to show up in `hurt`.
  pass(2);
  expect(hurt).toEqual([]);
});

test.each([
  [201011, "tx_jn_ty_huoquan"],
  [204001, "tx_jn_ty_zhou"],
  [204009, "tx_jn_ty_huohai"],
  [204004, "tx_jn_lx_suolian"],
])("what %i keeps up ends with the cast, also when that ends before the blow", (gid, effect) => {
  cast(gid, { tids: [2], pos: [10, 8] });
  pass(2);
  expect(showing(effect)).toBe(1);
  // A second cast starts before the first has ended, so the effect must not outlive the two of
  // them.
  send("ADD_SKILL", { caster: 1, id: 10, type: `jn${gid}`, skillInfo: { tids: [3] } });
  for (const id of [9, 10]) send("REMOVE_SKILL", { id, intr: 0 });
  pass(1);
  expect(showing(effect)).toBe(0);
});

test("a line ends with the fighter at either end", () => {
  cast(204004, { tids: [2, 3] });
  pass(1);
  // The order matters: the death of 2 takes one line and leaves the other, then the caster's takes
  // that too.
  const left = [2, 1].map((id) => {
    send("DIE", { id });
    return showing("tx_jn_lx_suolian");
  });
  expect(left).toEqual([1, 0]);
});

test("a rush brings the caster to its tile", () => {
  cast(202009, { tids: [3], pos: [10, 10] });
  pass(0.5);
  expect({ position: fighter(1).node.position, hurt, effects: showing("tx_jn_ty_chongfeng") }).toEqual({
    position: MapUtil.wire2xy([10, 10]),
    hurt: [3],
    effects: 0,
  });
});

test("the exploding arrow spares the caster's own soldiers", () => {
  // His soldier in row 9 is nearer to the target tile than fighter 3 in row 12, yet is not hurt;
  // fighter 4 in row 16 is out of reach.
  cast(203001, { pos: [10, 8] }, SideDefence);
  pass(1);
  expect(hurt).toEqual([2, 3]);
});

test("the burning arrow's fire spreads a second later on those who still live", () => {
  cast(203010, { tids: [2], tp1: 1 });
  until(() => hurt.length);
  // He dies between the hit and the fire, so three were hurt but only two burn.
  send("DIE", { id: 3 });
  expect(until(() => showing("tx_jn_huo_manyan"))).toBeCloseTo(1);
  expect({ hurt, flames: showing("tx_jn_huo_manyan") }).toEqual({ hurt: [2, 3, 4], flames: 2 });
});

test("two projectiles of one frame both land; after the fight's end none does", () => {
  // Only sets the stage; the shots below are fired by hand.
  cast(201001, {});
  const landed = vi.fn();
  const shoot = () =>
    BattleEffectManager.ins.onObjShoot2Target(
      fighter(1),
      fighter(2),
      "tx_jn_ty_jian",
      true,
      undefined,
      0,
      landed,
    );
  shoot();
  shoot();
  pass(1);
  // This one is still flying when the fight ends, so `landed` stays at the two calls from before.
  shoot();
  BattleEffectManager.ins.onBattleEnd();
  pass(1);
  expect(landed).toHaveBeenCalledTimes(2);
});
