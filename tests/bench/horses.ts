import { codecOf } from "@/startup/rpc/testing";
import { int, list, procedures, record, text } from "@/startup/rpc/vocabulary";

const Skill = record("skill_t", { id: text, lv: int, args: list(int) });
const Horse = record("horse_t", { hid: text, tmpId: int, lv: int, atk: int, hp: int, skills: list(Skill) });
const rpc = codecOf(procedures({ rpc_client_horse_list: [list(Horse)] }));
const id = rpc.cfg.getPidFromPname("rpc_client_horse_list");

/** A typical push of the server: a stable of fifty horses. */
export const horses = Array.from({ length: 50 }, (_, i) => ({
  hid: `horse_${10_000 + i}`,
  tmpId: 201 + (i % 9),
  lv: i,
  atk: 1200 * i,
  hp: 45_000 + 130 * i,
  skills: [1, 2].map((lv) => ({ id: `JN10${10 + i}`, lv, args: [8000, lv * 50] })),
}));

/** The stable as it travels. */
export const pack = () => rpc.pack(id, horses);

/** The stable as JSON, in bytes. */
const encoder = new TextEncoder();
export const packJson = () => encoder.encode(JSON.stringify(horses));
