import { nameAsSeen } from "@/foundation/text/nameAsSeen";
import type { ByteReader } from "./ByteReader";
import type { ByteWriter } from "./ByteWriter";
import type { SchemaClass, Slot } from "./SchemaText";
import { emptyOf, knownFields, TypeCode } from "./vocabulary";

/** Turns one kind of value into bytes and back. A missing value is written as 0, "" or an empty list. */
export interface Coder<V = unknown> {
  write(writer: ByteWriter, value: V | undefined): void;
  read(reader: ByteReader): V;
}

const NO_BYTES = new Uint8Array(0);

const INTEGER: Coder<number> = {
  write: (writer, value) => writer.integer(value ?? 0),
  read: (reader) => reader.integer(),
};

const TEXT: Coder<string> = {
  write: (writer, value) => writer.text(value ?? ""),
  read: (reader) => reader.text(),
};

const NICKNAME: Coder<string> = {
  write: TEXT.write,
  read: (reader) => nameAsSeen(reader.text()),
};

const BYTES: Coder<Uint8Array> = {
  write: (writer, value) => writer.bytes(value ?? NO_BYTES),
  read: (reader) => reader.bytes(),
};

/** The server knows its caller: nothing travels. */
const USER: Coder<undefined> = { write: () => {}, read: () => undefined };

const SIMPLE: Record<number, Coder> = {
  [TypeCode.INTEGER]: INTEGER,
  [TypeCode.TEXT]: TEXT,
  [TypeCode.USER]: USER,
  [TypeCode.USER_ID]: INTEGER,
  [TypeCode.BYTES]: BYTES,
};

function listOf(item: Coder): Coder<unknown[]> {
  return {
    write(writer, values) {
      const list = values ?? [];
      writer.fixed(list.length);
      for (const value of list) item.write(writer, value);
    },
    read(reader) {
      const list: unknown[] = [];
      for (let left = reader.count(); left > 0; left--) list.push(item.read(reader));
      return list;
    },
  };
}

/**
 * The coder of a record of this class; the list of coders may be filled later, as classes name one another. A field that the
 * client knows and the server does not is there all the same, and empty.
 */
function recordOf(
  { name, fields }: SchemaClass,
  coders: Coder[],
): Coder<Record<string, unknown> | undefined> {
  const names = fields.map((field) => field.name);
  const untold = knownFields(name).filter(([known]) => !names.includes(known));
  return {
    write(writer, record) {
      writer.byte(record ? 1 : 0);
      if (!record) return;
      for (let i = 0; i < names.length; i++) coders[i].write(writer, record[names[i]]);
    },
    read(reader) {
      if (reader.byte() === 0) return undefined;
      const record: Record<string, unknown> = {};
      for (let i = 0; i < names.length; i++) record[names[i]] = coders[i].read(reader);
      for (const [known, type] of untold) record[known] = emptyOf(type);
      return record;
    },
  };
}

/** The coders of a schema, made once from its classes. */
export class ByteCodec {
  private readonly records: Coder[];

  constructor(classes: SchemaClass[]) {
    const fields = classes.map((): Coder[] => []);
    this.records = classes.map((one, i) => recordOf(one, fields[i]));
    classes.forEach((one, i) => {
      const nicknames = knownFields(one.name).flatMap(([name, type]) => (type.isNickname ? name : []));
      const coders = this.codersOf(one.fields);
      fields[i].push(
        ...coders.map((coder, at) =>
          coder === TEXT && nicknames.includes(one.fields[at].name) ? NICKNAME : coder,
        ),
      );
    });
  }

  /** One coder for each of these fields or arguments. */
  codersOf(slots: Slot[]): Coder[] {
    return slots.map(({ type, classIndex, isList }) => {
      const coder = type === TypeCode.RECORD ? this.records[classIndex] : SIMPLE[type];
      return isList ? listOf(coder) : coder;
    });
  }
}
