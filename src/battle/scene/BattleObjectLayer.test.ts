/*
 * Plays small fights the way the server drives them: fighters are staged, command records are
 * sent, time is passed by hand, and then the nodes, labels, effects and counters are compared.
 * Running, dying, floating numbers, buildings, statuses and the estimate of the result are
 * covered, and at the end bad records and leftovers. The current layer is reached through the
 * shared `BattleObjectLayer.ins`, so a fight must be staged before a fighter is looked up. A fight
 * is left after each test, which keeps it from leaking into the next.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { NumberLabel } from "@/engine/components/NumberLabel";
import { Sprite } from "@/engine/components/Sprite";
import { Node } from "@/engine/Node";
import { tweenCount } from "@/engine/tween";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { openEmptyScene } from "@/foundation/view/testing";
import { HurtFromType, MechanismType } from "../BattleConst";
import { BattleType } from "../BattleType";
import { FightSide } from "../map/GameObjConst";
import { MapUtil } from "../map/MapUtil";
import type { BattleDisplay } from "./BattleDisplay";
import { BattleObjectLayer } from "./BattleObjectLayer";
import { building, general, leaveFight, pass, send, showing, soldier, stageFight } from "./testing";

/**
 * Looked up anew on each call, because each test stages a fight of its own.
 */
const fighter = (fid: number) => BattleObjectLayer.ins!.getObjByFid(fid)!;
const pictureOf = (fid: number) => fighter(fid).node.seek("spBuilding")!.getComponent(Sprite)!.picture;

beforeEach(() => openEmptyScene());
afterEach(leaveFight);

describe("moving", () => {
  beforeEach(() => {
    stageFight([soldier(1, 101, [3, 0]), general(2, 201001, [3, 20])]);
    // At one tile a second, the length of a run in tiles is also its time in seconds at the normal
    // pace.
    send("ATTR_CHANGE", { id: 1, prop: { hp: 400, moveSpeed: 1 } });
  });

  // At scale 0.5 a second covers two tiles, so after 1 s one of the three is left, and 0.5 s more
  // completes the run. The order repeated on the way must neither restart nor lengthen it.
  test("three tiles at one a second take 1.5 s at double pace, however often they are ordered", () => {
    BattleObjectLayer.ins!.setTimeScale(0.5);
    send("MOVE_DISTANCE", { id: 1, npos: [3, 3] });
    pass(1);
    send("MOVE_DISTANCE", { id: 1, npos: [3, 3] });
    expect(fighter(1).node.y).toBeCloseTo(75);
    pass(0.5);
    expect(fighter(1).node.position).toEqual(MapUtil.wire2xy([3, 3]));
    BattleObjectLayer.ins!.setTimeScale(1);
  });

  // The server never reported a new position, so [3, 0] still holds for it. The run has shown half
  // a tile by the time of the attack, and that half must be undone.
  test("the first attack after a run that the server has not followed takes it back", () => {
    send("MOVE_DISTANCE", { id: 1, npos: [3, 1] });
    pass(0.5);
    send("ATTACK", { id: 1, tid: 2 });
    pass(0.5);
    expect(fighter(1).node.position).toEqual(MapUtil.wire2xy([3, 0]));
  });

  test("a chase places it at once, and no earlier run drags it away", () => {
    send("MOVE_DISTANCE", { id: 1, npos: [3, 1] });
    BattleObjectLayer.ins!.changeChaseFrame(true);
    send("POS_UPDATE", { id: 1, pos: [9, 9] });
    // As long as the dropped run to [3, 1] would have taken, so a movement still alive would show
    // up in the position.
    pass(1);
    expect(fighter(1).node.position).toEqual(MapUtil.wire2xy([9, 9]));
  });

  test("the dead dissolve in 100 frames; only a blow tells the killer", () => {
    // Fighter 2 is named as the killer in both deaths, its own included, so one call in all proves
    // that the death by a skill isn't told.
    const told = vi.spyOn(fighter(2), "dieFromSelf");
    send("DIE", { id: 1, from: 2, dfrom: HurtFromType.STRIKE_BACK });
    send("DIE", { id: 2, from: 2, dfrom: HurtFromType.SKILL });
    expect(told).toHaveBeenCalledExactlyOnceWith(fighter(1), HurtFromType.STRIKE_BACK);
    // Both sides of the limit are tried: after 99 frames of 1/60 s the body is still there, and
    // the 100th removes it.
    pass(99 / 60);
    expect(fighter(1).actionNode.active).toBe(true);
    pass(1 / 60);
    expect(fighter(1).actionNode.active).toBe(false);
  });
});

// The shield's 15 depends on the hurt beside it: it stays hidden next to a hurt of 2 and shows
// next to one of 40. Invincibility wins over a critical hit and leaves the letter A without a
// number, as a miss leaves only F.
test.each([
  [{ val: 2, shieldVal: 15 }, []],
  [{ val: 40, shieldVal: 15 }, ["40", "15"]],
  [{ val: 40, mecha: MechanismType.CRIT }, ["C40"]],
  [{ val: 40, mecha: MechanismType.CRIT, invin: true }, ["A"]],
  [{ val: 40, dfrom: HurtFromType.STRIKE_BACK }, ["E40"]],
  [{ mecha: MechanismType.MISS }, ["F"]],
])("the hurt %j floats %j for 1.2 s", (hurt, texts) => {
  const map = stageFight([general(1, 201001, [3, 20])]).node.parent!;
  const floating = () => map.getComponentsInChildren(NumberLabel).map(({ text }) => text);
  send("OBJ_HURT", { id: 1, ...hurt });
  pass(1.1);
  expect(floating()).toEqual(texts);
  pass(0.1);
  expect(floating()).toEqual([]);
});

test("blows in quick succession add up instead of covering one another", () => {
  const map = stageFight([general(1, 201001, [3, 20])]).node.parent!;
  const { CRIT, MISS } = MechanismType;
  // No time passes between the blows, so the first labels still stand when the later ones come.
  // Three plain blows make 120 and two critical ones C80, while two misses remain a single F.
  for (const mecha of [0, MISS, 0, CRIT, MISS, 0, CRIT]) send("OBJ_HURT", { id: 1, val: 40, mecha });
  const labels = map.getComponentsInChildren(NumberLabel);
  expect(labels.map(({ text }) => text)).toEqual(["120", "F", "C80"]);
  // Three different heights mean that no kind covers another.
  expect(new Set(labels.map(({ node }) => node.y)).size).toBe(3);
});

// Seven plain labels use up the room, so the 40s of fighters 8 and 9 are dropped. A 41 gets
// through because it is heavier, and a critical 40 because of its kind. The fighters stand four
// rows apart, which keeps their numbers from being added together.
test("in a melee the plain hurts are left out, but no heavier or critical one", () => {
  const ids = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const map = stageFight(ids.map((id) => general(id, 201001, [3, 4 * id]))).node.parent!;
  for (const id of ids) send("OBJ_HURT", { id, val: 40 });
  send("OBJ_HURT", { id: 8, val: 41 });
  send("OBJ_HURT", { id: 9, val: 40, mecha: MechanismType.CRIT });
  const texts = map.getComponentsInChildren(NumberLabel).map(({ text }) => text);
  expect(texts).toEqual([...Array(7).fill("40"), "41", "C40"]);
});

// All three stand on row 20, so a difference in height can come only from the lines. Two columns
// apart the second label moves up by 32; nine columns from the first, the third begins at the same
// height as that one.
test("the numbers of neighbours take lines of their own, and those of far fighters do not", () => {
  const cols = [3, 5, 12];
  const map = stageFight(cols.map((col) => general(col, 201001, [col, 20]))).node.parent!;
  for (const id of cols) send("OBJ_HURT", { id, val: 40 });
  const [first, neighbour, far] = map.getComponentsInChildren(NumberLabel).map(({ node }) => node.y);
  expect([neighbour - first, far - first]).toEqual([32, 0]);
});

describe("buildings", () => {
  test("a tower burns from half its life down, and its bar hides when it is whole", () => {
    stageFight([building(1, 1002, [4, 20], { grade: 35 })]);
    const after = (hp: number) => {
      send("HP_UPDATE", { id: 1, hp });
      pass(0.2);
      return [showing("tx_jn_ty_fenghuo"), fighter(1).node.find("barHp")!.active];
    };
    // The four values hit the same tower in turn, so the order matters: 40 must not light a second
    // fire, 51 must put out the one that burns, and only 100 hides the bar.
    expect([50, 40, 51, 100].map(after)).toEqual([
      [1, true],
      [1, true],
      [0, true],
      [0, false],
    ]);
    expect(pictureOf(1)).toMatch(/img_turret1_base4$/);
  });

  // The end of the picture's name tells which neighbours stand: 0011 with a wall on either side,
  // 0001 once column 4 has fallen. The death of one wall therefore has to redraw the next.
  test("walls join, and end where one has fallen", () => {
    stageFight([4, 5, 6].map((col) => building(col, 1000, [col, 20])));
    expect(pictureOf(5)).toMatch(/_0011$/);
    send("DIE", { id: 4 });
    expect([4, 5].map(pictureOf)).toEqual(["building/destroy/img_hulk_1", "building/map/img_wall1_0001"]);
  });

  // Both generals stand three columns from the target, one on each side, so only their side in the
  // fight can explain why one is hurt and the other spared.
  test("a cannon's shell hits the attacking generals around where it lands", () => {
    const { SideAttack } = FightSide;
    stageFight([
      building(1, 1003, [9, 20]),
      soldier(2, 101, [9, 10]),
      general(3, 201001, [12, 10], SideAttack),
      general(4, 201002, [6, 10]),
    ]);
    const hurts = [3, 4].map((fid) => vi.spyOn(fighter(fid), "clientHurt"));
    send("ATTACK", { id: 1, tid: 2 });
    // Gives the shell time to land, since the hurt comes with the impact and not with the order.
    pass(1.2);
    expect(hurts.map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  });
});

describe("statuses", () => {
  const add = (id: number, type: string, args = [1]) => send("ADD_STATUS", { id, to: 1, type, args });
  // `void` keeps the layer from being handed to vitest as the result of the hook.
  beforeEach(() => void stageFight([general(1, 201001, [3, 20])]));

  test("equal ones show once, until the last has gone; one that is sent again counts once", () => {
    // Status 8 comes twice. Were it counted twice, its single removal below would leave the effect
    // and the counter at 1.
    for (const id of [7, 8, 8]) add(id, "taunt");
    send("REMOVE_STATUS", { id: 7 });
    expect({ effects: showing("tx_jn_buff_chaofeng"), buffs: fighter(1).topHeadBuffCont }).toEqual({
      effects: 1,
      buffs: 1,
    });
    send("REMOVE_STATUS", { id: 8 });
    expect({ effects: showing("tx_jn_buff_chaofeng"), buffs: fighter(1).topHeadBuffCont }).toEqual({
      effects: 0,
      buffs: 0,
    });
  });

  test("a loss looks unlike a gain, a breakthrough is the general's own, and death ends all", () => {
    // The sign of the argument picks the picture: -5 shows the debuff and not the buff.
    add(1, "atk_speed_percent_cover", [-5]);
    add(2, "tp_buff3");
    const shown = () => ["tx_jn_ty_gong_buff", "tx_jn_ty_gong_debuff", "tx_jn_buff_sha"].map(showing);
    expect(shown()).toEqual([0, 1, 1]);
    // No removal is sent for either status, so the death itself has to clear them.
    send("DIE", { id: 1 });
    expect(shown()).toEqual([0, 0, 0]);
  });
});

describe("the estimate", () => {
  const towers = Array.from({ length: 9 }, (_, index) => building(2 + index, 1002, [2 * index, 20]));
  const generals = [11, 12, 13, 14].map((id) => general(id, 201001, [id, 26]));

  function fall(type: BattleType, ...groups: number[][]) {
    const layer = stageFight(
      [building(1, 1001, [9, 32]), building(20, 1000, [0, 16]), ...towers, ...generals],
      type,
    );
    const told = vi.fn();
    layer.display = { onFightResultUpdate: told } as Partial<BattleDisplay> as BattleDisplay;
    const shake = vi.fn();
    layer.shake = shake;
    // The groups fall one after another in the same fight. Each result holds the arguments of the
    // latest estimate, if there was one, followed by the number of shakes so far.
    return groups.map((ids) => {
      for (const id of ids) send("DIE", { id });
      return [...(told.mock.lastCall ?? []), shake.mock.calls.length];
    });
  }

  test("counts buildings, generals and the base camp, but no wall and nobody twice", () => {
    // Each of the four generals is worth 12.5, each of the nine towers 3 and the base camp 23,
    // which makes 100. The first group gives 5 × 3 + 2 × 12.5 = 40: wall 20 adds nothing, and the
    // second death of 12 is ignored.
    expect(fall(BattleType.PvEUnify, [20, 2, 3, 4, 5, 6, 11, 12, 12], [13], [1], [7, 8, 9, 10, 14])).toEqual([
      [40, 0, [0, 0, 0], 0],
      [52.5, 1, [0, 0, 1], 0],
      [75.5, 2, [1, 0, 1], 0],
      [100, 3, [1, 1, 1], 1],
    ]);
  });

  test("a matched fight shows none, and celebrates the last general's death", () => {
    // Without an estimate only the shakes are left in the results. The one shake comes although
    // the towers and the base camp still stand.
    expect(fall(BattleType.PvPMatch, [11, 12, 13], [14])).toEqual([[0], [1]]);
  });
});

// Each record has one flaw, such as an unknown id or name, a fid already taken, or a missing tile
// or value.
test.each([
  ["CREATE_OBJ", soldier(2, 999, [1, 1])],
  ["CREATE_OBJ", building(2, 4711, [1, 20])],
  ["CREATE_OBJ", general(1, 201002, [1, 20])],
  ["CREATE_OBJ", { id: 2, side: 1, type: 2, sid: 101 }],
  ["MOVE_DISTANCE", { id: 1, npos: [1] }],
  ["HP_UPDATE", { id: 1 }],
  ["HP_UPDATE", { id: 77, hp: 5 }],
  ["ADD_SKILL", { id: 5, caster: 1, type: "jn999999" }],
  ["ADD_STATUS", { id: 5, to: 1, type: "unheard_of" }],
] as const)("%s %j costs one console line and nothing else", (command, record) => {
  stageFight([general(1, 201001, [3, 20])]);
  // Spied on only after staging, so that just the bad record's lines count, whether warning or
  // error.
  const lines = (["warn", "error"] as const).map((kind) => vi.spyOn(console, kind).mockReturnValue());
  const nodes = Node.count;
  send(command, record);
  pass(0.1);
  expect(lines.flatMap(({ mock }) => mock.calls)).toHaveLength(1);
  // An unchanged node count shows that nothing half built stays behind, and the caster must not be
  // stuck in a skill that doesn't exist.
  expect({ nodes: Node.count, hp: fighter(1).hp, isCasting: fighter(1).doSkillAction }).toEqual({
    nodes,
    hp: 100,
    isCasting: false,
  });
});

test("a fight that is left in full swing leaves no node, tween or timer", () => {
  const held = () => [Node.count, tweenCount(), GlobalSchedule.Instance.size];
  // Taken before staging, so the layer's own nodes and timers have to be gone at the end too.
  const before = held();
  stageFight([
    general(1, 204008, [3, 20]),
    general(2, 202006, [5, 9], FightSide.SideAttack),
    building(3, 1006, [9, 20]),
  ]);
  send("ADD_SKILL", { id: 1, caster: 1, type: "jn204008", skillInfo: { pos: [5, 9] } });
  send("ADD_SKILL", { id: 2, caster: 2, type: "jn202006", skillInfo: { tids: [1] } });
  for (const args of ["[1]", "[2]", "[0]", "[1]"]) send("SPEC_ACTION", { id: 1, key: "qixingdeng", args });
  send("ADD_STATUS", { id: 1, to: 2, type: "burning_hurt" });
  send("ATTACK", { id: 3, tid: 2 });
  send("OBJ_RECOVER", { id: 1, val: 50 });
  pass(0.5);
  for (const id of [1, 3]) send("DIE", { id });
  // Far less than the 100 frames of a dissolve, so the fight is left while the dead are still
  // vanishing.
  pass(0.3);
  // `afterEach` calls this once more, so leaving has to bear being repeated.
  leaveFight();
  expect(held()).toEqual(before);
});
