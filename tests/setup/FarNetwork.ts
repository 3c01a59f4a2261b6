import type { Page, Route } from "playwright-core";

/** Files that a browser fetches from one server at a time. */
const CONNECTIONS = 6;
/** Milliseconds without a new request after which the page has asked for all that it can. */
const QUIET = 100;

/**
 * A network on which every answer takes its time, counted in waits instead of seconds: nothing is answered before the
 * page has asked for all that it can, and then as much as travels together. A busy machine changes nothing about that.
 */
export class FarNetwork {
  /** How often the page has waited, and for how many files; first of all for itself. */
  waits = 1;
  files = 1;

  private readonly held: Route[] = [];

  private constructor(private readonly page: Page) {}

  /** Loads the page anew on such a network. */
  static async reload(page: Page): Promise<FarNetwork> {
    const network = new FarNetwork(page);
    const address = page.url();
    await page.route(
      (url) => url.href !== address,
      (route) => {
        network.held.push(route);
      },
    );
    await page.reload({ waitUntil: "commit" });
    return network;
  }

  /** Answers until the page has come so far. */
  async until(hasCome: () => Promise<boolean>): Promise<void> {
    while (!(await hasCome())) {
      if (!(await this.hasAskedForAll())) continue;
      const round = this.held.splice(0, CONNECTIONS);
      await Promise.all(round.map(answer));
      this.waits++;
      this.files += round.length;
    }
  }

  /** Answers everything at once again. */
  async end(): Promise<void> {
    await this.page.unrouteAll();
  }

  /** Whether requests wait, and no further one comes. */
  private async hasAskedForAll(): Promise<boolean> {
    const before = this.held.length;
    // What has come has to run first, and a new screen begins a frame later.
    await this.page.evaluate(async () => {
      await new Promise(requestAnimationFrame);
      await new Promise((done) => requestIdleCallback(done, { timeout: 1000 }));
    });
    await this.page.waitForTimeout(QUIET);
    return before > 0 && this.held.length === before;
  }
}

async function answer(route: Route): Promise<void> {
  await route.continue();
  await (await route.request().response())?.finished();
}
