// Runs single modules of the client without the game around them: for measurements.
import { resolve } from "node:path";
import { build } from "vite";

/** Answered from the built files: no port is needed. */
const SITE = "http://alone.test";

/** Without files every picture is drawn. */
const noAssets = {
  name: "no-assets",
  enforce: "pre",
  resolveId: (id) => (id === "virtual:bundles" ? "\0no-bundles" : undefined),
  load: (id) => (id === "\0no-bundles" ? "export const pictures = {}; export default {};" : undefined),
};

/** Builds each module into `out` as NAME.mjs, as players get it: the development server's modules are slower. */
export async function buildAlone(input, out) {
  await build({
    root: resolve(import.meta.dirname, ".."),
    mode: "test",
    logLevel: "error",
    plugins: [noAssets],
    build: {
      outDir: out,
      emptyOutDir: true,
      modulePreload: false,
      rolldownOptions: {
        input,
        preserveEntrySignatures: "strict",
        output: { entryFileNames: "[name].mjs", chunkFileNames: "chunks/[name]-[hash].mjs", keepNames: true },
      },
    },
  });
}

/** An empty page that can import "/NAME.mjs". */
export async function openAlone(browser, out) {
  const page = await browser.newPage({ viewport: { width: 375, height: 670 } });
  page.on("pageerror", (error) => console.error(error));
  await page.route(`${SITE}/**`, (route) => {
    const { pathname } = new URL(route.request().url());
    return pathname === "/"
      ? route.fulfill({ contentType: "text/html", body: "<!doctype html><body style='height: 100vh'>" })
      : route.fulfill({ path: resolve(out, `.${pathname}`) });
  });
  await page.goto(SITE);
  return page;
}
