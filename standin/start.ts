import type { Server } from "node:http";
import { clock } from "./clock";
import { readTables } from "./tables";

/** Opens the stand-in on a web server. */
export async function start(server: Server) {
  readTables();
  // Before any feature has read the clock.
  clock.skipWeekend();
  const { attachStandin } = await import("./main");
  return attachStandin(server);
}
