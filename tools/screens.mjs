// Opens views with sample data and writes their pictures to screens/: all of them, or those named.
// With the word "tall" or "small" among the names, on a tall phone or in a small window, to screens/tall/ or screens/small/.
import process from "node:process";
import { build, createServer } from "vite";

await build({ mode: "test", logLevel: "error" });
const loader = await createServer({
  logLevel: "error",
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
});
// Samples may name things of the game, whose files want a browser around them.
await loader.ssrLoadModule("/tests/setup/headless.ts");
const { takeScreens } = await loader.ssrLoadModule("/tools/takeScreens.ts");
const faults = await takeScreens(process.argv.slice(2));
await loader.close();
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
