/*
 * Checks the arithmetic of the seal track, the red dots for level and step, and the seal screen
 * from opening to the end of the track. The server is played by hand: `reach` calls the client
 * handler that takes the state, while `hearRequests` collects what the screen sends. `holdOnly`
 * sets the stock of items, and each test begins in an empty scene with the layouts registered.
 */
import { beforeEach, expect, test } from "vitest";
import { Toggle } from "@/engine/components/Toggle";
import { engine } from "@/engine/Engine";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { openView } from "@/foundation/view/habits";
import { placeholder } from "@/foundation/view/placeholder";
import { openEmptyScene, press, settle, whichShow, wordsOf } from "@/foundation/view/testing";
import { holdOnly } from "@/home/items/testing";
import { hearRequests } from "@/startup/rpc/testing";
import layout from "../../../assets/res/prefab/seal/seal_main2.prefab";
import { JiangyinPto } from "./JiangyinPto";
import { baseAttrsAt, nextCost, nextStage } from "./track";

const { SEAL_VIEW, ITEM_FAST_BUY } = ViewConfig;
const IRON = 104000;
const MARROW = 104001;
const isShown = (name: string) => engine.scene.seek(name)!.activeInHierarchy;

/**
 * Seals 1 and 2 are unlocked and seal 3 is not, since `idx < 3` becomes 1, 1, 0; seal 2 is in use.
 */
const reach = (step: number, level: number, exp = 0) =>
  JiangyinPto.rpc_client_jiangyin_total_info({
    jiangYinList: [1, 2, 3].map((idx) => ({ idx, isUnlock: Number(idx < 3) })),
    devInfo: { step, level, exp },
    useJiangyin: 2,
  });

beforeEach(async () => {
  await openEmptyScene({
    [SEAL_VIEW.path]: layout,
    [ITEM_FAST_BUY.path]: placeholder(ITEM_FAST_BUY),
  });
});

// Level 10 fills step 1, so the stage after it is level 1 of step 2, which `totalLevel` counts as
// 10 + 1 = 11. The quick flag changes nothing at a full step: it costs marrow, not experience.
test("levels and steps make one track", () => {
  expect(baseAttrsAt({ step: 1, level: 1 })).toEqual([142, 6800]);
  expect(nextStage({ step: 1, level: 10 })).toEqual({ step: 2, level: 1 });
  expect(baseAttrsAt({ step: 2, level: 1 })).toEqual([442, 11_800]);
  expect(nextCost({ step: 1, level: 10, exp: 0 }, true)).toEqual({ id: MARROW, amount: 10 });
});

test.each([
  [1, 9, 9, [RedDotConfig.PRINT_UP_LEVEL]],
  [1, 10, 9, []],
  [1, 10, 10, [RedDotConfig.PRINT_UP_STEP]],
  [7, 240, 9999, []],
])("the dots at step %i, level %i with %i of marrow", (step, level, marrow, dots) => {
  // One piece of iron pays for a normal upgrade, so at a full step the marrow decides: 9 falls
  // short of the 10 that step 1 costs.
  holdOnly({ [IRON]: 1, [MARROW]: marrow });
  reach(step, level);
  const paths = [RedDotConfig.PRINT_UP_LEVEL, RedDotConfig.PRINT_UP_STEP];
  expect(paths.filter(isRedDot)).toEqual(dots);
});

test("the screen waits for the state, begins with the seal in use, and asks quickly for all that the level lacks", async () => {
  // Listening begins before the view opens, or its first request for the state would be missed.
  const sent = hearRequests();
  holdOnly({ [IRON]: 6 });
  openView(ViewConfig.SEAL_VIEW);
  await settle();
  expect(isShown("btnLevelUp")).toBe(false);
  reach(2, 3, 4);
  expect({ effect: wordsOf("lblSealEff"), isUsed: isShown("usedNode") }).toEqual({
    effect: "暴击抵抗 +33.6%",
    isUsed: true,
  });

  press("btnLevelUp");
  JiangyinPto.rpc_client_jiangyin_upgrade(1);
  engine.scene.seek("tgQuick")!.getComponent(Toggle)!.checked = true;
  press("btnLevelUp");
  holdOnly({ [IRON]: 5 });
  press("btnLevelUp");
  expect(sent).toEqual([["jiangyin_total_info"], ["jiangyin_upgrade", 0], ["jiangyin_upgrade", 1]]);

  reach(7, 240);
  expect(whichShow("nodeFull", "btnStageUp", "btnNextStageTips")).toEqual(["nodeFull"]);
  expect(wordsOf("lblNext")).toBe("-");
});
