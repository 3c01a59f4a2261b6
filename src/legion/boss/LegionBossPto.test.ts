/*
 * Tests the boss rules on the real tables and a simulated clock. Server messages are played by
 * calling the `rpc_client_` handlers directly, and the results are read from the getters of
 * `LegionBossPto` and from the red dots.
 */
import { expect, test } from "vitest";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { isRedDot } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { join, openLegion } from "../testing";
import { cheerText } from "./cheerText";
import { LegionBossPto } from "./LegionBossPto";
import { type BossStepRow, isBossDay, layerAt } from "./rows";

/**
 * A record with no challenge, box or cheer in it; each test spreads it and overrides only what it
 * is about.
 */
const RECORD = {
  targetBoss: 1,
  lastChallengeTimes: 0,
  reward: 0,
  totalDamage: [0, 0],
  coinCheerTimes: 0,
  goldCheerTimes: 0,
  cheers: [],
};

// `need` is the total at which the layer ends, not what is still missing. The last case lies
// beyond the table: the layer stays at 20 and `need` at its end, though the damage is larger.
test.each([
  [12_000_000, 3, 15_000_000],
  [5_000_000, 2, 10_000_000],
  [200_000_000, 20, 103_000_000],
])("damage %i has reached layer %i, which ends at %i", async (damage, layer, need) => {
  await TableManager.Instance.init();
  const steps = TableManager.Instance.getWholeTable<BossStepRow>(TableConfig.INFO_LEGION_BOSS_STEP);
  expect(layerAt(damage, steps!)).toEqual({ layer, need });
});

test("each cheer lasts half an hour from its own start", async () => {
  const { passTo } = await openLegion();
  LegionBossPto.rpc_client_legion_boss_info({ ...RECORD, cheers: [1000, 1600] });
  // With a duration of 1800 seconds, the cheer begun at 1000 still counts at 2799 and is gone at
  // 2800, because a start must be later than now minus the duration. The second then takes over as
  // `buffTime` until 3400.
  const seen = [2799, 2800, 3400].map((time) => {
    passTo(time);
    return [LegionBossPto.buffTime, cheerText(LegionBossPto.buffNum)];
  });
  expect(seen).toEqual([
    [1000, "攻血提升10%"],
    [1600, "攻血提升5%"],
    [0, "攻血提升0%"],
  ]);
});

test("Sunday is the seventh day", () => {
  // Months count from zero, so 2 is March. JavaScript numbers Sunday 0, while `openDays` calls it
  // 7, and a 0 there must not match.
  const sunday = new Date(2026, 2, 8, 12).getTime() / 1000;
  expect([7, 0].map((day) => isBossDay({ openDays: [day] }, sunday))).toEqual([true, false]);
});

test.each([
  ["shows", "Friday", 6, true],
  ["stays hidden behind his closed door", "Saturday", 7, false],
])("what waits at the boss %s on a %s", async (_does, _day, day, isLit) => {
  await openLegion({}, new Date(2026, 2, day, 12).getTime() / 1000);
  join("1");
  const damage = { id: "lb1001", state: 2, progress: 1e9 };
  MissionPto.rpc_client_mission_extern_list(Mission_Type.LEGION_BOSS, [damage], 1);
  // The reward dot follows this tip and not the record's `reward`, which stays 0 throughout the
  // test.
  UserCmdPto.rpc_client_common_tips(CommonTipsConfig.LEGION_BOSS, 2);
  // A server may tell no more of him until the player comes to him.
  expect(isRedDot(RedDotConfig.LEGION_BOSS_REWARD)).toBe(isLit);
  // One challenge left is what the fight dot needs on an open day; on a closed one it must stay
  // dark all the same.
  LegionBossPto.rpc_client_legion_boss_info({ ...RECORD, lastChallengeTimes: 1 });
  const { LEGION_BOSS_FIGHT, LEGION_BOSS_ACHIEVE, LEGION_BOSS_REWARD } = RedDotConfig;
  const dots = [LEGION_BOSS_FIGHT, LEGION_BOSS_ACHIEVE, LEGION_BOSS_REWARD];
  expect(dots.map(isRedDot)).toEqual([isLit, isLit, isLit]);
});
