/*
 * Plays simulated fights through the client's battle scene and checks that the effects they call
 * for can be drawn. One test compares effect names in the tables with the known recipes; the other
 * records a fight, stages it with only the effects loaded for it, and replays it while ticking off
 * each skill's effect.
 */
import { afterEach, expect, test, vi } from "vitest";
import { BattleType } from "@/battle/BattleType";
import { BUFF_EFFECTS, COMMON_EFFECTS, recipes } from "@/battle/scene/effects/effectPrefabs";
import { leaveFight, pass, receive, replay, showing, stageFight } from "@/battle/scene/testing";
import { fightEffects } from "@/battle/view/resourceNames";
import { openEmptyScene } from "@/foundation/view/testing";
import { table } from "../../tables";
import { record } from "./record";

afterEach(leaveFight);

const army = (...generals: number[]) => ({
  name: "",
  grade: 80,
  force: 1e5,
  generals: generals.map((gTmpId) => ({ gTmpId, star: 30 })),
});

test("every effect that a table names is drawn", () => {
  const tables = [
    "info_skill",
    "info_buffs",
    "info_eff_config",
    "info_generals",
    "info_character",
    "info_building_res",
  ];
  const named = JSON.stringify(tables.map((name) => table(name))).match(/tx_\w+/g)!;
  expect(named.filter((name) => !recipes[name])).toEqual([]);
});

/**
 * Index 0 gives 201001, 202001, 203001 and 204001, so the twelve teams field each of the 48
 * generals once.
 */
const teams = Array.from({ length: 12 }, (_, index) =>
  [1, 2, 3, 4].map((type) => 200001 + 1000 * type + index),
);

test.each(teams)(
  "%i, %i, %i and %i show their skills with the effects that their fight loads",
  async (...team) => {
    await openEmptyScene();
    // This spy still prints, whereas those on warn and error swallow what they record.
    const log = vi.spyOn(console, "log");
    const complaints = (["warn", "error"] as const).map((kind) => vi.spyOn(console, kind).mockReturnValue());
    const fight = record(army(...team), army(...team), 40, BattleType.PvPSiege);
    const scene = receive(fight);
    stageFight(scene, BattleType.PvPSiege, [...COMMON_EFFECTS, ...BUFF_EFFECTS, ...fightEffects(scene)]);
    // A skill without an effect yields an empty list and so is not waited for.
    const unseen = new Set(
      team.flatMap((gid) => table<{ skillEffect?: string }>("info_skill")[`jn${gid}`].skillEffect ?? []),
    );
    replay(fight, () => {
      pass(1 / 60);
      for (const name of unseen) if (showing(name)) unseen.delete(name);
    });
    const missing = log.mock.calls.filter(([line]) => String(line).includes("不存在"));
    expect({
      unseen: [...unseen],
      missing,
      complaints: complaints.flatMap(({ mock }) => mock.calls),
    }).toEqual({ unseen: [], missing: [], complaints: [] });
  },
);
