/*
 * Plays the whole client against a server built from the documentation pages, and holds those
 * pages against the declared procedures. One game serves all tests: it starts once, goes home
 * before each, and keeps what earlier tests did to it. Console complaints gather in `faults`,
 * which is not emptied between tests, so one from an early test also fails a later test that
 * expects none.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import { unlockAll } from "@/foundation/view/testing";
import { ChatMsgType, ChatPto, ChatType } from "@/home/chat/ChatPto";
import { argsOf, type Type, TypeCode } from "@/startup/rpc/vocabulary";
import { documentedServer, procedures, readArgs, readPage } from "../tests/setup/documentedServer";
import { severalViews } from "../tests/setup/severalViews";
import { UNUSED_VIEWS } from "../tests/setup/unusedViews";
import { WholeGame } from "../tests/setup/WholeGame";
import { enter } from "./testing";
import "./main";

vi.setConfig({ hookTimeout: 600_000, testTimeout: 600_000 });

/** What the client complains of in the console. */
const faults: unknown[][] = [];
let game: WholeGame;
// The console is watched before the game starts, so that complaints from its loading count too.
beforeAll(async () => {
  for (const kind of ["error", "warn"] as const)
    vi.spyOn(console, kind).mockImplementation((...words) => void faults.push(words));
  game = await WholeGame.start("ann", documentedServer());
});
beforeEach(() => game.goHome());

/** Lets some seconds pass; code that has still to be loaded takes its time from the machine, and not from the game. */
async function pass(seconds: number): Promise<void> {
  // Half-second steps let code that one step has asked for arrive before the next. A wait is
  // rounded up to them: 0.7 takes two steps, 1 second of the game.
  for (let passed = 0; passed < seconds; passed += 0.5) {
    await game.pass(0.5);
    await vi.dynamicImportSettled();
  }
}

/** Presses this button of the screen, and waits for what comes of it. */
async function press(name: string, seconds = 2): Promise<void> {
  // A button that is not there is passed over without an error; only the expectations that follow
  // can tell.
  engine.scene.seek(name)?.getComponent(Button)?.click();
  await pass(seconds);
}

/** Whether a view says this. */
const says = (key: "MAIN" | "BATTLE", words: string) =>
  game.texts(key).some((text) => text.endsWith(` ${words}`));

/** Whether a value may travel as this type: its records have no fields but those declared. */
function fits({ isList, ...type }: Type, value: unknown): boolean {
  // The elements are held against the same type without its list mark, which would otherwise
  // demand lists inside the list. An empty list fits.
  if (isList) return Array.isArray(value) && value.every((one) => fits({ ...type, isList: false }, one));
  const { fields } = type.record ?? {};
  if (!fields) return typeof value === (type.code === TypeCode.TEXT ? "string" : "number");
  // A declared field may be absent, but an undeclared one fails: with only a number `a` declared,
  // { a: 1 } fits and { a: 1, c: 2 } does not.
  return Object.entries(Object(value)).every(([name, one]) => fields[name] && fits(fields[name], one));
}

test("the conversations of SERVER.md lead a player through an order, a word to the world and a fight, and home again", async () => {
  expect(says("MAIN", "50")).toBe(true);
  expect(says("MAIN", "徐晃")).toBe(true);
  ChatPto.sendChat(ChatType.WORLD, "大家好", ChatMsgType.TEXT, "");
  await pass(1);
  expect(says("MAIN", "<color=#7FD6C0>[世界] </color>大家好")).toBe(true);
  await press("btnMail");
  await press("btnDraw");
  expect(says("MAIN", "57")).toBe(true);
  await game.goHome();
  await press("btnPass");
  await press("btnBattle");
  await press("btnFight", 5);
  await press("btnDropAll", 7);
  expect(says("BATTLE", "获得奖励")).toBe(true);
  await press("btnExit", 4);
  expect({ views: game.views(), faults }).toEqual({ views: ["MAIN"], faults: [] });
});

test("each call that SERVER.md shows has the arguments and fields that travel", () => {
  // The greedy match runs to the last closing bracket before a backtick or the line's end, so
  // brackets within the arguments stay in `json`.
  const shown = [...readPage("SERVER").matchAll(/(?:^\w+ +|`)(rpc_\w+)\((.+)\)(?:$|`)/gm)];
  const strange = shown.filter(([, call, json]) => {
    const types = argsOf(procedures.get(call)!);
    // An argument beyond the declared ones finds no type and makes the call strange.
    return !readArgs(call, json).every((arg, i) => types[i] && fits(types[i], arg));
  });
  expect(strange.map(([line]) => line)).toEqual([]);
});

test("a server that tells no more leaves no screen without its words, also where all is unlocked", async () => {
  unlockAll();
  const views = severalViews().filter((key) => !UNUSED_VIEWS.has(key));
  await game.show(...views);
  await pass(2);
  const broken = views
    .flatMap((key) => game.texts(key))
    .filter((text) => /undefined|NaN|Infinity/.test(text));
  expect({ broken, faults }).toEqual({ broken: [], faults: [] });
});

test("CALLS.md lists all that the login tells, and all that no request names", () => {
  // An asterisk covers one or more word characters: `mail_*` would match rpc_client_mail_list, but
  // not rpc_client_mail_.
  const listed = [...readPage("CALLS").matchAll(/`([\w*]+)`/g)].map(([, name]) =>
    name.replaceAll("*", "\\w+"),
  );
  const shown = [...readPage("SERVER").matchAll(/rpc_client_(\w+)\(/g)].map(([, name]) => name);
  const known = new RegExp(`^rpc_client_(${[...listed, ...shown].join("|")})$`);
  const requests = [...procedures].flatMap(([name, one]) => ("args" in one ? [{ name, ...one }] : []));
  // A request that declares no answers counts as answered by its namesake: rpc_server_x by
  // rpc_client_x.
  const named = requests.flatMap<string>((one) => one.answers ?? [one.name.replace("_server_", "_client_")]);
  const unnamed = [...procedures.keys()].filter((name) => /^rpc_client_/.test(name) && !named.includes(name));
  const told = ["veteran", "middle", "newcomer"].flatMap((account, i) => [...enter(account, i).told.keys()]);
  expect([...new Set([...told, ...unnamed])].filter((name) => !known.test(name))).toEqual([]);
});
