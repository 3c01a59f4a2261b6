import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync } from "node:fs";
import { resolve } from "node:path";
import type { Browser, Page } from "playwright-core";
import type { Rect } from "@/engine/geometry";
import type { VisibleNode } from "@/engine/inspection/inspect";
import type { GameHandle } from "@/startup/game/GameHandle";
import { openBrowser } from "../../tools/browser.mjs";
import { TEST_BUILD } from "../../tools/settings";
import { Fingers } from "./Fingers";
import type { ViewKey } from "./samples";

const root = resolve(import.meta.dirname, "../..");
/** Milliseconds that something on the screen may take to appear. */
const PATIENCE = 60_000;
/** Milliseconds that a finger lies on what it taps. */
const PRESS = 80;
/** How many times slower than it is the browser's processor works: `SLOWDOWN=6 npm run browser` plays on a weak machine. */
const SLOWDOWN = Number(process.env.SLOWDOWN ?? 1);

const { STANDIN_TIME } = process.env;
/** Milliseconds by which the servers' clocks are ahead: one that is started again goes on where the one before was. */
const ahead = STANDIN_TIME ? Date.parse(STANDIN_TIME) - Date.now() : 0;

declare global {
  interface Window {
    /** Makes the pixels of the next frame. */
    drawOnce(): Promise<void>;
    /** How many times faster than life the game's clock runs. */
    haste: number;
  }
}

/**
 * Runs in the page before the game. The processor draws here, which takes far longer than all else that a test does: the
 * game runs as ever, on a display of 20 frames a second, but pixels are made only for a picture.
 */
function spareThePixels() {
  let onDrawn: (() => void) | undefined;
  window.drawOnce = async () => {
    await new Promise<void>((done) => {
      onDrawn = done;
    });
    // The frame's script has run to its end by now, and its picture stays until the next one is made.
    onDrawn = undefined;
  };
  const gl = WebGL2RenderingContext.prototype;
  for (const name of ["clear", "drawArrays", "drawElements", "blitFramebuffer"] as const) {
    const draw = gl[name];
    gl[name] = function (this: WebGL2RenderingContext, ...args: unknown[]) {
      if (onDrawn) Reflect.apply(draw, this, args);
      onDrawn?.();
    };
  }
}

/**
 * Runs in the page before the game: its time passes from frame to frame, by no more than a frame takes. So a machine that
 * shows few of them has a slow game, in which nothing is over before it was seen, and no server counts as silent that has
 * not had its time to answer. While a busy machine keeps the test itself waiting, the game hardly goes on: what goes by itself
 * is still there when the test looks again.
 */
function countFrames() {
  const realTime = performance.now.bind(performance);
  let [last, now] = [realTime(), realTime()];
  window.haste = 1;
  performance.now = () => now;
  // The engine makes up for a tenth of a second in one frame, and for no more.
  const frame = () => Math.min(50 * window.haste, 100);
  const timeAt = (real: number) => now + Math.min((real - last) * window.haste, frame());
  let { game } = window;
  let lookedAt = realTime();
  const look = () => {
    lookedAt = realTime();
  };
  Object.defineProperty(window, "game", {
    get() {
      look();
      return game;
    },
    set(value) {
      game = value;
    },
  });
  window.requestAnimationFrame = (callback) => {
    const pause = (0.8 * frame()) / window.haste;
    const since = realTime();
    const show = () => {
      const real = realTime();
      if (real - lookedAt > 300 && real - since < 10 * pause) {
        window.setTimeout(show, pause);
        return;
      }
      now = timeAt(real);
      last = real;
      callback(now);
    };
    // The frame itself takes its time, too.
    return window.setTimeout(show, pause);
  };
  // What a finger does between two frames has its place there, too.
  const realStamp = Object.getOwnPropertyDescriptor(Event.prototype, "timeStamp")!.get!;
  Object.defineProperty(Event.prototype, "timeStamp", {
    get() {
      look();
      return timeAt(realStamp.call(this));
    },
  });
}

/** The built client in a browser with its stand-in server, touched as a player touches it. */
export class Play {
  /** The browser's page, for what is not part of the game. */
  page!: Page;
  /** For whatever is more than a tap. */
  fingers!: Fingers;

  private server?: ChildProcess;
  private browser!: Browser;

  private constructor(private port = 0) {}

  /**
   * Starts server and browser and opens the page. `address` may choose another kind of build ("?experience=true"), and
   * `host` is a script that runs before the page's own, as a host of the game would be there before it.
   */
  static async start(address = "", host = ""): Promise<Play> {
    if (!existsSync(resolve(root, TEST_BUILD)))
      throw new Error("there is nothing to play yet: npm run build -- --mode test");
    const play = new Play();
    await play.startServer(anyPort);
    play.browser = await openBrowser();
    await play.openPage({ width: 375, height: 670 }, address, host);
    return play;
  }

  /** Another player on the same server, in a page of the same size; ends with this one. */
  async another(): Promise<Play> {
    const play = new Play(this.port);
    play.browser = this.browser;
    await play.openPage(this.page.viewportSize()!);
    return play;
  }

  private async openPage(viewport: { width: number; height: number }, address = "", host = "") {
    this.page = await this.browser.newPage({ viewport });
    this.page.setDefaultTimeout(PATIENCE);
    // A wait that fails says only what did not appear.
    this.page.on("pageerror", (error) => console.error(error));
    for (const script of [spareThePixels, countFrames, host]) await this.page.addInitScript(script);
    const session = await this.page.context().newCDPSession(this.page);
    this.fingers = new Fingers(session);
    if (SLOWDOWN !== 1) await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
    await this.page.goto(`http://localhost:${this.port}/${address}`);
  }

  /** Ends everything that `start` has started. */
  async end(): Promise<void> {
    await this.browser.close();
    await this.killServer();
  }

  /** Starts the server, again on the same port after `killServer`; `port` names one for each attempt. */
  async startServer(port = () => this.port): Promise<void> {
    await waitFor("the server", async () => {
      this.port = port();
      return (await this.serve()) || undefined;
    });
  }

  /** Starts the server, and answers whether it got its port: somebody else may have it, and would answer in its place. */
  private async serve(): Promise<boolean> {
    const vite = resolve(root, "node_modules/vite/bin/vite.js");
    // The lock would refuse to serve the page twice, as when somebody looks at it while the tests run.
    const options = `preview --outDir ${TEST_BUILD} --port ${this.port} --strictPort --bypass-lock`;
    const env = { ...process.env };
    if (STANDIN_TIME) env.STANDIN_TIME = new Date(Date.now() + ahead).toISOString();
    const server = spawn(process.execPath, [vite, ...options.split(" ")], {
      cwd: root,
      env,
      stdio: ["ignore", "pipe", "inherit"],
    });
    this.server = server;
    // It names its address as soon as it listens there; what it says after that nobody reads.
    const listens = once(server.stdout, "data").then(() => server.stdout.resume());
    await Promise.race([listens, once(server, "exit")]);
    return server.exitCode === null;
  }

  /** Kills the server without a farewell. */
  async killServer(): Promise<void> {
    const { server } = this;
    if (!server) return;
    if (server.exitCode === null) {
      server.kill("SIGKILL");
      await once(server, "exit");
    }
    this.server = undefined;
  }

  /** Types an account, enters the first server and game world, and waits for the home screen. */
  async login(account: string): Promise<void> {
    await this.write("edUser", account);
    await this.click("server_item");
    await this.click("host_item");
    await this.home();
  }

  /** Waits until the player is at home: the screen is open and neither login nor reconnection covers it. */
  async home(): Promise<void> {
    await waitFor("the home screen", async () => {
      const views = await this.views().catch((): ViewKey[] => []);
      const isHome = views.includes("MAIN") && !views.includes("RECONNECT_VIEW");
      return isHome && !(await this.see("login_view"));
    });
  }

  /** All nodes of this name that a player can see, the topmost last; `text` tells several of them apart. */
  async seeAll(name: string, text = ""): Promise<VisibleNode[]> {
    // Chosen in the page: thousands of nodes on their way, twenty times a second, cost more than the game itself.
    const seen = this.page.evaluate(
      ([name, text]) => window.game?.nodes().filter((node) => node.name === name && node.text.includes(text)),
      [name, text],
    );
    return (await seen.catch(() => undefined)) ?? [];
  }

  /** The topmost node of this name that a player can see, if there is one. */
  async see(name: string, text = ""): Promise<VisibleNode | undefined> {
    return (await this.seeAll(name, text)).at(-1);
  }

  /** Waits until a player can see the node. */
  find(name: string, text = ""): Promise<VisibleNode> {
    return waitFor(`${name} ${text}`, () => this.see(name, text));
  }

  /** Waits until no such node is seen any more: a dialog takes all touches while it slides out. */
  async gone(name: string): Promise<void> {
    await waitFor(`the end of ${name}`, async () => !(await this.see(name)));
  }

  /** Waits until a touch on the topmost such node, or on the one at this place, counts: it stands still, and for a while. */
  async ready(name: string, text = "", place = -1): Promise<VisibleNode> {
    let before = "";
    return waitFor(`${name} ${text}`, async () => {
      // A slow machine shows the same frame for a while.
      await this.page.evaluate(() => new Promise(requestAnimationFrame)).catch(() => {});
      const found = (await this.seeAll(name, text)).at(place);
      const moved = found?.rect.join() !== before;
      before = found?.rect.join() ?? "";
      return moved || !found?.settled ? undefined : found;
    });
  }

  /** Presses the middle of the topmost such node, or of the one at this place, as soon as that counts. */
  async click(name: string, text = "", place = -1): Promise<void> {
    await this.touch(await this.ready(name, text, place));
  }

  /** Presses where the node was seen. */
  touch({ rect: [x, y, width, height] }: VisibleNode): Promise<void> {
    return this.tap(x + width / 2, y + height / 2);
  }

  /** Taps on a point of the page. */
  tap(x: number, y: number): Promise<void> {
    return this.page.mouse.click(x, y, { delay: PRESS });
  }

  /** The keys of the open views, the topmost first. */
  views(): Promise<ViewKey[]> {
    return this.page.evaluate(() => window.game?.views() ?? []);
  }

  /** How much there is now of everything that costs. */
  stats(): Promise<ReturnType<GameHandle["stats"]>> {
    return this.page.evaluate(() => window.game!.stats());
  }

  /** Lets the game show so many frames, twenty of which take a second on a machine that is quick enough. */
  async frames(count: number): Promise<void> {
    await this.page.evaluate(async (count) => {
      for (let i = 0; i < count && window.game; i++) await new Promise(requestAnimationFrame);
    }, count);
  }

  /** Runs a wizard command on the server. */
  execute(command: string): Promise<void> {
    // Some commands cut the connection, and nobody answers.
    return this.page.evaluate((line) => void window.game!.execute(line), command);
  }

  /** Lets the page and the battle server run this many times faster than life: most of a fight's way is waiting. */
  async hurry(times: number): Promise<void> {
    await this.execute(`fight haste ${times}`);
    await this.page.evaluate((times) => {
      window.haste = times;
    }, times);
  }

  /** Drags the menu at the right of the home screen up until it shows this entry, and presses it. */
  async clickInMenu(caption: string): Promise<void> {
    const { width, height } = this.page.viewportSize()!;
    const [x, low, high] = [width * 0.92, height * 0.62, height * 0.32];
    await waitFor(caption, async () => {
      const entry = await this.see("label", caption);
      if (entry && entry.rect[1] < height * 0.68) return entry;
      const finger = this.fingers.down([x, low]);
      await this.fingers.move(finger, [x, high], 200);
      // One that rests before it lifts throws nothing.
      await this.page.waitForTimeout(250);
      await this.fingers.up(finger);
      return undefined;
    });
    await this.click("label", caption);
  }

  /** Writes a picture of the screen to this path. */
  picture(path: string): Promise<Buffer> {
    return pictureOf(this.page, path);
  }

  /** Writes into an edit box. */
  async write(name: string, text: string): Promise<void> {
    await this.click(name);
    await this.page.keyboard.type(text);
  }
}

/** Lets a page draw its pixels for a moment, and answers its picture, or a part, as PNG; with a path it is written there. */
export async function pictureOf(page: Page, path?: string, clip?: Rect): Promise<Buffer> {
  await page.evaluate(() => window.drawOnce());
  return page.screenshot({ path, clip });
}

/** Asks again until there is something. */
async function waitFor<T>(what: string, look: () => Promise<T | undefined>): Promise<T> {
  const end = Date.now() + PATIENCE;
  while (Date.now() < end) {
    const found = await look();
    if (found) return found;
    await new Promise((done) => setTimeout(done, 50));
  }
  throw new Error(`${what} did not appear`);
}

/** A port that the system gives to no outgoing connection, and from which browsers open pages. */
const anyPort = () => 20_000 + Math.floor(Math.random() * 12_000);
