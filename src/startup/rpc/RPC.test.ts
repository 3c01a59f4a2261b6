import { expect, it } from "vitest";
import { calls as loginCalls } from "@/startup/login/protocol";
import { RPC } from "./RPC";
import { rulesOf } from "./rulesOf";
import { Schema } from "./Schema";
import { writeSchema } from "./SchemaText";
import { codecOf, randomNumbers } from "./testing";
import { bytes, int, list, maybe, nickname, procedures, record, text, userId } from "./vocabulary";

const ActiveSkill = record("active_skill_t", { id: text, lv: int, args: list(int) });
const PassiveSkill = record("passive_skill_t", { id: text, qua: int, lv: int, args: list(int) });
const Horse = record("horse_t", {
  hid: text,
  tmpId: int,
  lv: int,
  stars: int,
  atk: int,
  hp: int,
  force: list(int),
  hookTs: int,
  activeSkills: list(ActiveSkill),
  passiveSkills: list(PassiveSkill),
  lockSkills: list(text),
});
const calls = procedures({
  rpc_client_horse_list: [list(Horse)],
  rpc_client_everything: [int, text, userId, bytes, maybe(ActiveSkill), list(text), list(ActiveSkill)],
});
const rpc = codecOf(calls);

/** What arrives when these arguments travel. */
function travel(name: keyof typeof calls, ...args: unknown[]): unknown[] | undefined {
  return rpc.unpack(rpc.pack(rpc.cfg.getPidFromPname(name), ...args), 4)?.slice(1);
}

it("packs the version call as PROTOCOL.md shows it", () => {
  const record = codecOf(loginCalls).pack(2, "3.6.2", "1.0.3", "NULL", "internal");
  expect(Buffer.from(record).toString("hex")).toBe(
    "2a0000000200000005000000332e362e3205000000312e302e33040000004e554c4c08000000696e7465726e616c",
  );
});

it("carries every kind of value", () => {
  const skill = { id: "JN1011", lv: 3, args: [8000, -1] };
  const args = [-5, "赵云 🐎 é", 10001, new Uint8Array([0, 255]), skill, ["", "a"], [skill, skill]];
  expect(travel("rpc_client_everything", ...args)).toEqual(args);
  expect(travel("rpc_client_everything")).toEqual([0, "", 0, new Uint8Array(), undefined, [], []]);
  const withGap = [...args.slice(0, 6), [undefined, skill]];
  expect(travel("rpc_client_everything", ...withGap)).toEqual(withGap);
});

it("shows what nobody would see in a name that a player has chosen", () => {
  const Person = record("person_t", { name: nickname, note: text });
  const chat = codecOf(procedures({ rpc_client_people: [list(Person)] }));
  const people = [{ name: "系\u200b统", note: "a\nb" }];
  const id = chat.cfg.getPidFromPname("rpc_client_people");
  expect(chat.unpack(chat.pack(id, people), 4)?.[1]).toEqual([{ name: "系*统", note: "a\nb" }]);
});

it("fills the fields that another server's records lack", () => {
  const rules = rulesOf({ horses: { calls } });
  for (const one of rules.classes)
    if (one.name === "horse_t") one.fields = one.fields.filter(({ name }) => name === "hid");
  const older = new RPC(new Schema());
  older.cfg.load(writeSchema(rules));
  const record = older.pack(older.cfg.getPidFromPname("rpc_client_horse_list"), [{ hid: "h1" }]);
  const lists = { force: [], activeSkills: [], passiveSkills: [], lockSkills: [] };
  const horse = { hid: "h1", tmpId: 0, lv: 0, stars: 0, atk: 0, hp: 0, hookTs: 0, ...lists };
  expect(older.unpack(record, 4)?.[1]).toEqual([horse]);
});

it("carries whole numbers of every size and refuses all others", () => {
  const numbers = [0, 2 ** 53 - 1];
  for (let power = 1; power < 2 ** 53; power *= 2) numbers.push(power - 1, power, power + 1);
  const wanted = numbers.flatMap((number) => [number, -1 - number]).filter(Number.isSafeInteger);
  expect(wanted.map((number) => travel("rpc_client_everything", number)?.[0])).toEqual(wanted);
  for (const wrong of [1.5, Number.NaN, 2 ** 53, "7"])
    expect(() => travel("rpc_client_everything", wrong)).toThrow("not a whole number");
});

it("replaces what is no character and keeps its neighbours", () => {
  const record = rpc.pack(rpc.cfg.getPidFromPname("rpc_client_everything"), 0, "A___B");
  record.set([0xe8, 0xb5, 0xff], 14);
  expect(rpc.unpack(record, 4)?.[2]).toMatch(/^A\ufffd+B$/);
  expect(travel("rpc_client_everything", 0, "\ud83d!")?.[1]).toBe("\ufffd!");
});

it("takes less than half the bytes of JSON for a stable of 1,000 horses", () => {
  const random = randomNumbers();
  const horses = Array.from({ length: 1000 }, (_, i) => ({
    hid: `h${100_000 + i}`,
    tmpId: 250_201 + random(300),
    lv: 1 + random(200),
    stars: random(30),
    atk: random(5000),
    hp: random(5000),
    force: [0, random(5_000_000)],
    hookTs: random(2) * 1_766_737_000,
    activeSkills: [{ id: `JN${1000 + random(60)}`, lv: 1 + random(11), args: [8000 + random(9000), 500] }],
    passiveSkills: Array.from({ length: random(5) }, () => ({
      id: `BD${1000 + random(60)}`,
      qua: 2 + random(4),
      lv: 1 + random(10),
      args: [random(100_000)],
    })),
    lockSkills: random(3) ? [] : ["BD1001"],
  }));
  const id = rpc.cfg.getPidFromPname("rpc_client_horse_list");
  const [json, record] = [JSON.stringify(horses), rpc.pack(id, horses)];
  expect(rpc.unpack(record, 4)).toEqual([id, horses]);
  expect(record.length).toBeLessThan(json.length / 2);
});
