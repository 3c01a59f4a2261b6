import { expect, test } from "vitest";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { openLegion } from "../testing";
import { cheerText } from "./cheerText";
import { LegionBossPto } from "./LegionBossPto";
import { type BossStepRow, isBossDay, layerAt } from "./rows";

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
  const counts = { targetBoss: 1, lastChallengeTimes: 1, reward: 0, coinCheerTimes: 1, goldCheerTimes: 1 };
  LegionBossPto.rpc_client_legion_boss_info({ ...counts, totalDamage: [0, 0], cheers: [1000, 1600] });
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
  const sunday = new Date(2026, 2, 8, 12).getTime() / 1000;
  expect([7, 0].map((day) => isBossDay({ openDays: [day] }, sunday))).toEqual([true, false]);
});
