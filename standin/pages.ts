import type { IncomingMessage, ServerResponse } from "node:http";
import { version } from "../package.json";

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
  testVersion: version,
  gVersion: version,
  surportAds: true,
  adUnit: Array.from({ length: 12 }, (_, i) => `unit-${i + 1}`),
  surportPay: true,
  openTextFilter: true,
  payEnv: 1,
  payZone: "1",
});

/** Told where the account is typed. */
const ACCOUNTS = "new 开头的账号是新玩家\nmid 开头的是前期玩家\n其他账号都是老玩家";

/** The legal documents, as the game shows them: in the tags of its rich texts. */
const AGREEMENT = [
  "欢迎来到《三国志略》。进入游戏即表示您同意本协议。",
  "一、账号由您本人使用，请妥善保管，不得出租、出借或转让。",
  "二、请尊重其他玩家，不得发布违法、侮辱或虚假的内容，不得使用外挂程序。",
  "三、未成年人须在监护人同意后使用本游戏，并遵守防沉迷规定。",
];
const POLICY = [
  "我们重视您的个人信息，只收集运行游戏所必需的部分。",
  "一、登录时我们会使用您的平台账号、昵称和头像，以便识别您的角色。",
  "二、我们会记录网络地址和设备类型，用于保障账号安全。",
  "三、您可以随时向客服查询、更正或删除您的个人信息。",
];
const text = (paragraphs: string[]) => paragraphs.join("<br/><br/>");

/** Each web endpoint: the form of its path, and what it answers: a text as it is, everything else as JSON. */
const PAGES: [path: RegExp, content: (request: IncomingMessage, server: string) => unknown][] = [
  [/^\/configs\/.+\/config\.json$/, (_, server) => configuration(server)],
  [/^\/server_entries\/internal\.json$/, (_, server) => [{ name: "本机", url: server, accounts: ACCOUNTS }]],
  [/^\/private\/user_agreement\.html$/, () => text(AGREEMENT)],
  [/^\/private\/privacy_policy\.html$/, () => text(POLICY)],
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
  const answer = content(request, server);
  response.writeHead(200, {
    "Content-Type": "text/plain; charset=utf-8",
    "Access-Control-Allow-Origin": "*",
  });
  response.end(typeof answer === "string" ? answer : JSON.stringify(answer));
}
