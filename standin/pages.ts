import type { IncomingMessage, ServerResponse } from "node:http";

/** The path that a request asks for, without its query. */
export function pathOf({ url = "/" }: IncomingMessage): string {
  return url.split("?")[0];
}

/** The remote configuration of every build; `server` is the game server's address. */
const configuration = (server: string) => ({
  gServerList: [{ url: server }],
  verifyServerList: [{ url: server }],
  testServerList: [{ url: server }],
  isMaintenance: false,
  verifyVersion: "0.0.1",
  // The client's own version: as a test build it offers the developer console.
  testVersion: "1.0.3",
  gVersion: "1.0.3",
  surportAds: true,
  adUnit: Array.from({ length: 12 }, (_, i) => `unit-${i + 1}`),
  surportPay: true,
  openTextFilter: true,
  payEnv: 1,
  payZone: "1",
});

/** Each web endpoint: the form of its path, and what it answers. */
const PAGES: [path: RegExp, content: (request: IncomingMessage, server: string) => unknown][] = [
  [/^\/configs\/.+\/config\.json$/, (_, server) => configuration(server)],
  [/^\/server_entries\/internal\.json$/, (_, server) => [{ name: "本机", url: server }]],
  [/^\/clientinfo$/, ({ socket }) => ({ IP: socket.remoteAddress?.replace(/^::ffff:/, "") })],
];

/** Answers the web endpoints of the game and leaves every other request to the next in line. */
export function answerPage(request: IncomingMessage, response: ServerResponse, next: () => void): void {
  const content = PAGES.find(([path]) => path.test(pathOf(request)))?.[1];
  if (!content) {
    next();
    return;
  }
  // Addresses are built from how the page was reached, so that any port and any device will do.
  const server = `ws://${request.headers.host}/game`;
  response.writeHead(200, { "Content-Type": "application/json", "Access-Control-Allow-Origin": "*" });
  response.end(JSON.stringify(content(request, server)));
}
