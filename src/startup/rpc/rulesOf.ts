import type { SchemaClass, SchemaProcedure, SchemaRules, Slot } from "./SchemaText";
import { argsOf, fixedIdsOf, type Procedures, type RecordClass, type Type, TypeCode } from "./vocabulary";

/** What each `protocol.ts` exports, by its path from the root of the repository. */
export type ProtocolFiles = Record<string, Record<string, unknown>>;

/** The first id for procedures without a fixed one. */
const FIRST_FREE_ID = 214;

/**
 * Puts the records and procedures of these files together into one schema. With `onlyFixed` it holds no more
 * than the client must know before the first schema is pushed.
 */
export function rulesOf(files: ProtocolFiles, onlyFixed = false): SchemaRules {
  const classes: SchemaClass[] = [];
  const records: RecordClass[] = [];
  const procedures: SchemaProcedure[] = [];
  let freeId = FIRST_FREE_ID;

  function classIndexOf(record: RecordClass): number {
    if (!records.includes(record)) {
      if (records.some(({ name }) => name === record.name)) throw new Error(`two records are ${record.name}`);
      const fields: Slot[] = [];
      records.push(record);
      classes.push({ name: record.name, fields });
      for (const [name, type] of Object.entries(record.fields)) fields.push(slot(name, type));
    }
    return records.indexOf(record);
  }

  function slot(name: string, { code, record, isList }: Type): Slot {
    return { name, type: code, classIndex: record ? classIndexOf(record) : -1, isList };
  }

  for (const [path, exported] of Object.entries(files)) {
    const module = path.replace(/^\/src\/|\/protocol\.ts$/g, "");
    for (const calls of Object.values(exported)) {
      const ids = fixedIdsOf(calls);
      if (!ids) continue;
      for (const [name, procedure] of Object.entries(calls as Procedures)) {
        if (onlyFixed && !ids[name]) continue;
        if (procedures.some((other) => other.name === name)) throw new Error(`two procedures are ${name}`);
        const addressee = name.startsWith("rpc_server_")
          ? { name: "vfd", type: TypeCode.USER, classIndex: -1, isList: false }
          : { name: "uid", type: TypeCode.INTEGER, classIndex: -1, isList: false };
        const typed = argsOf(procedure).map((type, i) => slot(type.name ?? `arg${i + 1}`, type));
        procedures.push({ id: ids[name] ?? freeId++, name, module, args: [addressee, ...typed] });
      }
    }
  }
  return { classes, procedures };
}
