import { TypeCode } from "./vocabulary";

/** A field of a record or an argument of a procedure. */
export interface Slot {
  name: string;
  /** One of `TypeCode`. */
  type: number;
  /** Number of the record's class, −1 for everything else. */
  classIndex: number;
  isList: boolean;
}

/** The layout of one kind of record. */
export interface SchemaClass {
  name: string;
  fields: Slot[];
}

/** One procedure; its first argument is the addressee, which does not travel. */
export interface SchemaProcedure {
  id: number;
  name: string;
  /** Part of the server that it belongs to; only people read it. */
  module: string;
  args: Slot[];
}

/** All that a schema text says. */
export interface SchemaRules {
  classes: SchemaClass[];
  procedures: SchemaProcedure[];
}

const SINGLE = -2;
const LIST = -1;

const CLASS_COUNT = /^class_table_num:(\d+)$/;
const CLASS = /^field_count:(\d+),c_imp:0,class_name=(\w+)$/;
const PROCEDURE_COUNT = /^function_table_num:(\d+)$/;
const PROCEDURE = /^function_id:(\d+),c_imp:0,arg_count:(\d+),module:(.*),function_name:(\w+)$/;
const SLOT = /^(?:field|arg)_type:([0-5]),class_index:(-?\d+),array:(-[12]),(?:field|arg)_name:(\w+)$/;

/** Writes the rules as the text that the server pushes. */
export function writeSchema({ classes, procedures }: SchemaRules): string {
  const slots = (kind: string, rows: Slot[]) =>
    rows.map(
      ({ type, classIndex, isList, name }) =>
        `${kind}_type:${type},class_index:${classIndex},array:${isList ? LIST : SINGLE},${kind}_name:${name}`,
    );
  return [
    `class_table_num:${classes.length}`,
    ...classes.flatMap(({ name, fields }) => [
      `field_count:${fields.length},c_imp:0,class_name=${name}`,
      ...slots("field", fields),
    ]),
    `function_table_num:${procedures.length}`,
    ...procedures.flatMap(({ id, name, module, args }) => [
      `function_id:${id},c_imp:0,arg_count:${args.length},module:${module},function_name:${name}`,
      ...slots("arg", args),
    ]),
  ].join("\r\n");
}

/** Reads a schema text; throws with the number of the line where it is broken. */
export function parseSchema(text: string): SchemaRules {
  const lines = text.split(/\r?\n/);
  let row = 0;

  const fail = (what: string): never => {
    throw new Error(`schema, line ${row}: ${what}`);
  };
  const read = (pattern: RegExp): string[] =>
    pattern.exec(lines[row++] ?? "")?.slice(1) ?? fail("unknown form");
  const times = <T>(count: string, readOne: () => T): T[] => {
    if (Number(count) > lines.length) fail("more rows than lines");
    return Array.from({ length: Number(count) }, readOne);
  };
  const slot = (): Slot => {
    const [type, classIndex, array, name] = read(SLOT);
    if (Number(type) === TypeCode.RECORD && !(Number(classIndex) < Number(classCount))) fail("unknown class");
    return { name, type: Number(type), classIndex: Number(classIndex), isList: Number(array) === LIST };
  };

  const [classCount] = read(CLASS_COUNT);
  const classes = times(classCount, () => {
    const [fieldCount, name] = read(CLASS);
    return { name, fields: times(fieldCount, slot) };
  });
  const [procedureCount] = read(PROCEDURE_COUNT);
  const procedures = times(procedureCount, () => {
    const [id, argCount, module, name] = read(PROCEDURE);
    if (Number(id) === 0) fail("an id counts from 1");
    return { id: Number(id), name, module, args: times(argCount, slot) };
  });
  return { classes, procedures };
}
