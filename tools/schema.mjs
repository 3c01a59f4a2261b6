// Prints the schema that a game server pushes, made from every protocol.ts: `node tools/schema.mjs > schema.txt`.
import process from "node:process";
import { createServer } from "vite";

const loader = await createServer({
  mode: "test",
  logLevel: "error",
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
});
const { schemaText } = await loader.ssrLoadModule("/standin/schema.ts");
await loader.close();
process.stdout.write(schemaText);
