import { readFileSync } from "node:fs";
import { RecordStream } from "@/startup/rpc/RecordStream";
import { RPC } from "@/startup/rpc/RPC";
import { Schema } from "@/startup/rpc/Schema";
import { argsOf, fixedIdsOf, type Procedures, TypeCode } from "@/startup/rpc/vocabulary";
import { protocolFiles, schemaText } from "../../standin/schema";
import type { Pipe } from "./Pipe";
import type { Serve } from "./WholeGame";

/** Milliseconds from one call of a server to its next. */
const PACE = 100;
/** A line of a conversation: who speaks, the call, and its arguments as JSON. */
const LINE = /^(client|game|battle) +(\w+)\((.*)\)$/;

/** A call of one of the two servers. */
interface Saying {
  server: string;
  call: string;
  args: unknown[];
}

/** Every procedure of client and server. */
export const procedures = new Map(
  Object.values(protocolFiles)
    .flatMap((file) => Object.values(file))
    .filter(fixedIdsOf)
    .flatMap((calls) => Object.entries(calls as Procedures)),
);

/** A page beside PROTOCOL.md. */
export const readPage = (name: string) =>
  readFileSync(new URL(`../../src/startup/rpc/${name}.md`, import.meta.url), "utf8");

/** The arguments of a call as a page shows them. */
export function readArgs(call: string, json: string): unknown[] {
  const words = json
    .replace(/^schema$/, () => JSON.stringify(schemaText))
    .replace(/(?<=^|: )now\b/g, () => String(Math.floor(Date.now() / 1000)));
  const types = argsOf(procedures.get(call)!);
  return JSON.parse(`[${words}]`).map((arg: unknown, i: number) =>
    types[i].code === TypeCode.TEXT && typeof arg === "object" ? JSON.stringify(arg) : arg,
  );
}

/** What the servers of SERVER.md say to each request: the lines up to the client's next one. */
function readAnswers(): Map<string, Saying[]> {
  const answers = new Map<string, Saying[]>();
  let answer: Saying[] = [];
  for (const line of readPage("SERVER").split("\n")) {
    const [, speaker, call, json] = LINE.exec(line) ?? [];
    if (speaker === "client") {
      answer = [];
      answers.set(call, answer);
    } else if (speaker) answer.push({ server: speaker, call, args: readArgs(call, json) });
  }
  return answers;
}

/** A server that knows no more than the conversations of SERVER.md. */
export function documentedServer(): Serve {
  const answers = readAnswers();
  const rpc = new RPC(new Schema());
  rpc.cfg.load(schemaText);
  /** The client's connections, by the last part of their addresses. */
  const clients = new Map<string, Pipe>();
  const say = ({ server, call, args }: Saying) =>
    clients.get(server)?.send(rpc.pack(rpc.cfg.getPidFromPname(call), ...args));
  return (client, url) => {
    clients.set(url.slice(url.lastIndexOf("/") + 1), client);
    const stream = new RecordStream();
    client.on("message", (message: Uint8Array) => {
      stream.add(new Uint8Array(message));
      for (const body of stream.bodies()) {
        const [id = 0] = rpc.unpack(body, 0) ?? [];
        const answer = answers.get(rpc.cfg.getPnameFromPid(id) ?? "") ?? [];
        for (const [i, saying] of answer.entries()) setTimeout(() => say(saying), i * PACE);
      }
    });
  };
}
