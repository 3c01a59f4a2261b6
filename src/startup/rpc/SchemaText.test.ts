/*
 * Checks the schema text in both directions: protocol declarations become rules, rules become
 * text, and the text is parsed back into equal rules. One sample text serves both the round trip
 * and the refusals, which each spoil one spot of it and expect the number of that line.
 */
import { expect, it } from "vitest";
import { rulesOf } from "./rulesOf";
import { parseSchema, writeSchema } from "./SchemaText";
import { bytes, int, list, named, procedures, record, repeatable, text } from "./vocabulary";

const Seat = record("seat_t", { number: int });
const Table = record("table_t", { seats: list(Seat), first: Seat, picture: bytes });
const calls = procedures(
  { rpc_server_sit: repeatable(named("where", Seat)), rpc_client_tables: [list(Table), text] },
  { rpc_client_tables: 28 },
);

/**
 * Classes are numbered as the procedures first reach them: `where` brings seat_t as 0, the list of
 * tables table_t as 1. The fixed id 28 uses up no free one, and unnamed arguments are called by
 * their position, counted without the addressee.
 */
const TEXT = [
  "class_table_num:2",
  "field_count:1,c_imp:0,class_name=seat_t",
  "field_type:0,class_index:-1,array:-2,field_name:number",
  "field_count:3,c_imp:0,class_name=table_t",
  "field_type:2,class_index:0,array:-1,field_name:seats",
  "field_type:2,class_index:0,array:-2,field_name:first",
  "field_type:5,class_index:-1,array:-2,field_name:picture",
  "function_table_num:2",
  "function_id:214,c_imp:0,arg_count:2,module:hall,function_name:rpc_server_sit",
  "arg_type:3,class_index:-1,array:-2,arg_name:vfd",
  "arg_type:2,class_index:0,array:-2,arg_name:where",
  "function_id:28,c_imp:0,arg_count:3,module:hall,function_name:rpc_client_tables",
  "arg_type:0,class_index:-1,array:-2,arg_name:uid",
  "arg_type:2,class_index:1,array:-1,arg_name:arg1",
  "arg_type:1,class_index:-1,array:-2,arg_name:arg2",
].join("\r\n");

it("writes the protocol files down and reads the same rules back", () => {
  const rules = rulesOf({ "/src/hall/protocol.ts": { calls, Table } });
  expect(writeSchema(rules)).toBe(TEXT);
  expect(parseSchema(TEXT)).toEqual(rules);
});

it.each([
  ["an empty text", "", "line 1"],
  ["a text that ends too early", TEXT.slice(0, TEXT.lastIndexOf("\r\n")), "line 15"],
  ["a class that does not exist", TEXT.replace("class_index:1", "class_index:2"), "line 14: unknown class"],
  ["more rows than lines", TEXT.replace("num:2", "num:4000000000"), "line 1: more rows than lines"],
  ["an unknown type", TEXT.replace("type:5", "type:6"), "line 7"],
  ["an id of 0", TEXT.replace("id:28", "id:0"), "line 12"],
])("refuses %s", (_, text, message) => {
  expect(() => parseSchema(text)).toThrow(message);
});

it("refuses two procedures or two records of one name", () => {
  const again = procedures({ rpc_server_sit: repeatable() });
  expect(() => rulesOf({ a: { calls }, b: { again } })).toThrow("two procedures are rpc_server_sit");
  // Records are told apart by identity: `Seat` may be used repeatedly, but another object of its
  // name is refused.
  const other = procedures({ rpc_server_stand: repeatable(record("seat_t", {})) });
  expect(() => rulesOf({ a: { calls }, b: { other } })).toThrow("two records are seat_t");
});
