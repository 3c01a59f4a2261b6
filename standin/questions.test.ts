import { beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { hearTips, press, shown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { commandOf, type ViewKey } from "../tests/setup/samples";
import { WholeGame } from "../tests/setup/WholeGame";

vi.setConfig({ hookTimeout: 600_000, testTimeout: 600_000 });

let game: WholeGame;
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("asked");
  // Yuanbao, and the universal fragments that make up for a general's own.
  game.tell("add item 101000 100000", "add item 103011 5000");
});
beforeEach(() => game.goHome());

/** Presses the first button of this name on a view, and lets come what it opens. */
async function pressOn(view: ViewKey, button: string) {
  press(shown(button, ViewManager.Instance.getView(ViewConfig[view])!.node)[0]);
  await game.pass(0.7);
}

// In this order: they spend what one player has.
describe("questions", { shuffle: false }, () => {
  test.each<[view: ViewKey, button: string, question: ViewKey, yes?: string]>([
    ["SHOP", "btnRefresh", "SURE_TIP"],
    ["RCMD_VIEW", "btnClick", "SURE_TIP"],
    ["GENERAL_TEAM", "btnStarUp", "SURE_TIP"],
    ["RECRUIT_VIEW", "btnAdd", "ITEM_FAST_BUY"],
    ["PASS", "btnOnhook", "ONHOOK_BUY"],
    ["PVP_MATCH", "btnAdd", "SURE_TIP"],
    ["MINE_VIEW", "btnRefresh", "SURE_TIP"],
    ["MINE_VIEW", "btnAd", "SURE_TIP"],
    // Who pays may still watch it afterwards.
    ["BOX_LV", "btnAd", "BOX_AD_TIME", "btnSkip"],
    ["BOX_LV", "btnAd", "BOX_AD_TIME", "btnWatch"],
    ["HORSE_ONHOOK", "nodeLock", "SURE_TIP"],
    ["FRIEND", "btnDelete", "SURE_TIP"],
    ["LEGION_BOSS", "btnAddBuff", "LEGION_BOSS_BUFF", "btnCoin"],
    ["LEGION_BRAWL_BATTLE", "btnOneKey", "LEGION_BRAWL_ONEKEY"],
  ])(
    "while an order of %s is on its way, %s asks nothing anew",
    async (view, button, question, yes = "btnSure") => {
      const command = commandOf(view);
      if (command) game.tell(command);
      await game.show(view);
      await game.pass(1);
      game.tell("lag 4000");
      const tips = hearTips();
      await pressOn(view, button);
      await pressOn(question, yes);
      // Some wait for the answer before they close.
      game.close(question);
      await game.pass(0.5);
      await pressOn(view, button);
      expect({ tips, asks: game.views().includes(question) }).toEqual({ tips: ["请稍候"], asks: false });
      game.tell("lag");
      await game.pass(5);
    },
  );
});
