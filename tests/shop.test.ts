/*
 * Buys in the black market and in the pay shop by taps, as a player does, and judges each purchase
 * by the texts that are then on the screen. Both tests share one page and one player, so the lag
 * set at the start holds for the second test too. Wizard commands bring about what taps cannot: a
 * renewed market, a silent server, a cut connection.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { ShopType } from "@/foundation/config/ViewConfig";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start("?guide=0");
  await play.login("shopper");
  // Money is where a second tap costs most: answers take as long as on a phone.
  await play.execute("lag 700");
});
afterAll(() => play.end());

test("the black market hands over its gift, sells several of a good, and renews itself", async () => {
  await play.click("label", "商店");
  await play.click("lblPrice", "免费");
  await play.click("lblTips");
  await play.find("imgSellOut");

  await play.gone("lblTips");
  // The goods differ, but some always have a limit of five.
  const {
    rect: [x, y],
  } = await play.find("lblCount", "限购：5");
  // Counted before the purchase, since the good that is bought no longer shows a limit of five
  // afterwards.
  const fives = (await play.seeAll("lblCount", "限购：5")).length;
  const buttons = await play.seeAll("btnGet");
  // Label and button are tied only by their places: the button starts lower than the label and
  // spans its left edge. A label at x 40, y 200 fits a button with left 20, top 260 and width 90,
  // as 20 < 40 < 110. The index counts in the whole list, because `click` looks its place up
  // there.
  await play.click(
    "btnGet",
    "",
    buttons.findIndex(({ rect: [left, top, width] }) => top > y && left < x && x < left + width),
  );
  await play.find("lblAmount", "1/5");
  await play.click("btnAdd");
  await play.find("lblAmount", "2/5");
  await play.click("btnSure");
  await play.click("lblTips");
  await play.gone("lblTips");
  expect(await play.seeAll("lblCount", "限购：5")).toHaveLength(fives - 1);

  await play.execute("renew market 1");
  await play.gone("imgSellOut");
  await play.find("lblPrice", "免费");
});

test("a first purchase brings its bonus once, and none is promised again when the answer was lost", async () => {
  const bonuses = async () => (await play.seeAll("label", "首充+")).map(({ text }) => text);
  await play.page.evaluate((tab) => window.game!.open("ACTIVITY", tab), ShopType.PAY_VIEW_ID);
  await play.find("label", "首充+");
  // The first bonus is left out because the first purchase uses it up: of a, b, c there remain b,
  // c, and after the second purchase only c.
  const [, second, ...others] = await bonuses();

  await play.click("btnBuy", "", 0);
  // Touches at once, without the wait in `click`, so that the second tap comes while the first
  // purchase may still be unanswered.
  await play.touch((await play.seeAll("btnBuy"))[0]);
  await play.click("lblTips");
  await play.gone("lblTips");
  expect(await bonuses()).toEqual([second, ...others]);

  // The silence has to begin before the purchase, or its answer could still arrive ahead of the
  // cut.
  await play.execute("stay silent 60");
  await play.click("btnBuy", "", 1);
  await play.execute("drop connection");
  await expect.poll(bonuses).toEqual(others);
});
