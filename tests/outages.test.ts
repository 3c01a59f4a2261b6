/*
 * Breaks the game's connection, its server and its files in turn, and checks that the player sees
 * the true state and can go on. Orders are disturbed by console commands to the server, files by
 * routes on the page. All tests share one page and one account and must run in this order, since
 * levels gained and routes set in one are still there in the next.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";
import { sampleOf, type ViewKey } from "./setup/samples";
import { closeAll } from "./setup/views";

/** A screen, the button of its main action, and the nodes whose words the action changes. */
const ACTIONS: [view: ViewKey, button: string, shown: string][] = [
  ["GENERAL", "btnStarUp", "lblLevel"],
  ["WAR_DESC", "btnUp", "nName"],
  ["HORSE_MENU", "btnStrength", "lblLv"],
  ["ADVENTURE_VIEW", "btnAdventure", "lblStrength"],
];

let play: Play;
/**
 * Filled from the start on and checked after the restart test, so an error in an earlier test
 * shows up there too.
 */
const errors: string[] = [];
beforeAll(async () => {
  play = await Play.start("?guide=0");
  play.page.on("pageerror", ({ message }) => errors.push(message));
  await play.login("traveller");
});
afterAll(() => play.end());

const views = () => play.views();
/**
 * Joins the texts of all nodes of this name, so a change in any one of them shows; without such a
 * node the answer is empty.
 */
const words = async (name: string) => (await play.seeAll(name)).map(({ text }) => text).join();

/** Shows this view alone over the home screen. */
async function open(view: ViewKey) {
  await closeAll(play);
  await expect.poll(views).toEqual(["MAIN"]);
  await play.page.evaluate(([key, params]) => window.game!.open(key, params), [
    view,
    sampleOf(view),
  ] as const);
}

/** The server does what the button asks for, but its answer never comes. */
async function loseAnswer(button: string) {
  // The silence has to begin before the click and the connection to drop after it: so the order
  // leaves, and its answer is lost.
  await play.execute("stay silent 60");
  await play.click(button);
  await play.execute("drop connection");
}

test.each(ACTIONS)(
  "%s shows what the server has done, though the answer was lost",
  async (view, button, shown) => {
    await open(view);
    // Waits for a number first, or the mere filling of the labels could pass for the change that
    // is looked for below.
    await expect.poll(() => words(shown)).toMatch(/\d/);
    const before = await words(shown);
    await loseAnswer(button);
    await expect.poll(() => words(shown)).not.toBe(before);
    await play.home();
  },
);

test("an order whose answer was lost is not offered a second time", async () => {
  await open("ITEM_USE_VIEW");
  await loseAnswer("btnUse");
  await expect.poll(views).toEqual(["MAIN"]);
});

test("an order without an answer leaves once, and anew when the server has passed it over", async () => {
  const calls: string[] = [];
  play.page.on("console", (line) => {
    // The page logs each call with its direction; lines about other calls give no match and are
    // left out.
    const [, way] = /\[(C->S|S->C)\] rpc_\w+_treasure_up_star/.exec(line.text()) ?? [];
    if (way) calls.push(way === "C->S" ? "order" : "answer");
  });
  const isDone = () => expect.poll(views).toContain("TREASURE_RESULT");
  await open("TREASURE_INFO_VIEW");
  await play.execute("stand still 9");
  await play.click("btnUp");
  // While the first order is unanswered, this press must send nothing: "order,order,answer" fails
  // the pattern below, "order,answer,order,answer" passes.
  await play.touch(await play.find("btnUp"));
  await isDone();
  // A slow machine may press the second time when the answer is there.
  expect(calls.join()).toMatch(/^(order,answer,?)+$/);

  await open("TREASURE_INFO_VIEW");
  // Emptied in place, because the console listener goes on adding to this same array.
  calls.length = 0;
  // The first order now stays unanswered. Once the player has been told so, the next press must
  // send a second one, which gives two orders and one answer.
  await play.execute("pass over treasure_up_star");
  await play.click("btnUp");
  await play.find("label", "服务器没有回应");
  await play.click("btnUp");
  await isDone();
  expect(calls).toEqual(["order", "order", "answer"]);
});

test("a screen forgets what a restarted server has forgotten, and its button works again", async () => {
  await open("WAR_DESC");
  // The 13 comes from the button pressed in the first test. The restarted server knows only 12,
  // and the open view has to follow without being opened again.
  await play.find("nName", "Lv.13");
  await play.killServer();
  await play.startServer();
  await play.find("nName", "Lv.12");
  await play.home();
  await play.click("btnUp");
  await play.find("nName", "Lv.13");
  expect(errors).toEqual([]);
});

test("the page says what keeps the game away, and tries again what may help", async () => {
  const { page } = play;
  const firstScript = /assets\/index/;
  await page.route(firstScript, (route) => route.abort());
  await page.reload();
  await page.getByText("正在重试").waitFor();
  // No reload here: the page has to try again by itself.
  await page.unroute(firstScript);
  await play.find("server_item");
  // This file arrives, but throws as soon as it runs, which is another case than a file that
  // cannot be fetched.
  const broken = { contentType: "text/javascript", body: "null.state" };
  const states = /assets\/states/;
  await page.route(states, (route) => route.fulfill(broken));
  await page.reload();
  await page.getByText("游戏文件有误").waitFor();
  await page.unroute(states);
  // Only the files of the home screen are broken now, so the login still works and the game itself
  // reports the fault.
  await page.route(/assets\/home/, (route) => route.fulfill(broken));
  await page.reload();
  await play.write("edUser", "traveller");
  await play.click("server_item");
  await play.click("host_item");
  await play.find("desc", "加载配置文件失败");
});

test("a game that begins anew without a network waits for it in the page", async () => {
  const { page } = play;
  // The test before has left its route on the home files.
  await page.unrouteAll();
  const configuration = /configs/;
  await page.route(configuration, (route) => route.abort());
  await page.reload();
  await play.find("desc", "请检查网络后重试");
  await page.unroute(configuration);
  // The configuration can be had again, but now the server is gone, so the button begins the game
  // anew with no page to load.
  await play.killServer();
  await play.click("btnSure");
  await page.getByText("自动重新进入游戏").waitFor();
  // An outage may last longer than the minute in which the page may be missing.
  await page.evaluate(() => {
    // Every later delay becomes 20 milliseconds, so that 25 failed tries pass quickly. The
    // browser's own timer is kept aside, as the replacement needs it.
    const wait = window.setTimeout;
    const hurry = (then: () => void, _: number, ...args: unknown[]) => wait(then, 20, ...args);
    Object.assign(window, { setTimeout: hurry });
  });
  for (let i = 0; i < 25; i++) await page.waitForEvent("requestfailed");
  // While a new build is copied there is no page for a moment, and a crowd may be held back.
  const refusals = [403, 403, 429, 429];
  await page.route(page.url(), (route) => {
    // Takes one refusal for each request; after the fourth the list is empty, and the page itself
    // comes through.
    const status = refusals.shift();
    return status ? route.fulfill({ status }) : route.continue();
  });
  await play.startServer();
  await play.find("server_item");
  await page.unroute(page.url());
});

test("the game begins anew once when a missing file has gone with its build, and stays when it was only lost", async () => {
  const { page } = play;
  await page.reload();
  let visits = 0;
  const count = () => visits++;
  page.on("framenavigated", count);
  const bagFile = /assets\/player/;
  await page.route(bagFile, (route) => route.abort());
  const own = await (await page.request.get(page.url())).text();
  // A network that wants a login answers everything with its own page.
  let body = "<title>WLAN</title><script type=module src=login.js></script>";
  // Only a script's fetch of the page gets this body; a real navigation still loads the true page.
  // The body is read at each request, so assigning it later changes the answer.
  await page.route(page.url(), (route) =>
    route.request().resourceType() === "fetch" ? route.fulfill({ body }) : route.continue(),
  );
  await play.login("traveller");
  await play.click("btnBag");
  await play.find("label", "页面加载失败");
  // The foreign page is no new build, so the game has to stay.
  expect(visits).toBe(0);
  // From now on the server's page is that of another build.
  body = own.replace(/assets\/index/, "assets/other");
  // What is fetched ahead may have found out before.
  await page.evaluate(() => void window.game?.open("BAG").catch(() => {})).catch(() => {});
  await expect.poll(() => visits).toBe(1);
  // The file is still missing and the fetched page still names another build, yet the game must
  // not begin anew again: it reports the failure, and the count stays at 1.
  await play.login("");
  await play.click("btnBag");
  await play.find("label", "页面加载失败");
  await page.unroute(bagFile);
  await play.click("btnBag");
  await expect.poll(views).toContain("BAG");
  expect(visits).toBe(1);
  // Whoever has half written something goes on with it, also when the keyboard has gone.
  await page.evaluate(() => window.game!.open("CHAT"));
  await play.write("editBox", "half a sentence");
  await page.evaluate(() => document.querySelector("input")!.blur());
  const found = page.waitForEvent("console", (line) => line.text().includes("a new build"));
  // Sends by hand the event with which Vite reports a file that failed to load.
  await page.evaluate(() => {
    sessionStorage.clear();
    dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload: new Error("gone") }));
  });
  await found;
  // Leaves time for a restart that comes too early to show itself; it may come only once the chat
  // is closed.
  await play.frames(40);
  expect(visits).toBe(1);
  await page.evaluate(() => window.game!.close("CHAT"));
  await expect.poll(() => visits).toBe(2);
  page.off("framenavigated", count);
});

test("the browser asks before half-written words are lost, but not what was searched for, nor when the game begins anew", async () => {
  const { page } = play;
  const questions: string[] = [];
  // Dismissing the question keeps the page, so a reload that is asked about does not take place.
  page.on("dialog", async (dialog) => {
    questions.push(dialog.type());
    await dialog.dismiss();
  });
  // Waits from before the call on, or a quick navigation could be missed.
  const leave = (way: () => void) => Promise.all([page.waitForEvent("framenavigated"), page.evaluate(way)]);
  await page.reload();
  await play.login("traveller");
  await open("FRIEND_REC");
  await play.write("edName", "赵云");
  await play.click("btnSearch");
  await leave(() => location.reload());
  await play.login("");
  await open("CHAT");
  await play.write("editBox", "half a sentence");
  expect(questions).toEqual([]);
  // Not by way of leave: the dismissed question stops the navigation for which that would wait.
  await page.evaluate(() => location.reload());
  await expect.poll(() => questions).toEqual(["beforeunload"]);
  await leave(() => void window.beginAnew());
  expect(questions).toHaveLength(1);
});
