import { ByteReader } from "./ByteReader";
import { ByteWriter } from "./ByteWriter";
import type { Schema } from "./Schema";

/** One writer and one reader serve every connection: a record is packed or unpacked in one go. */
const writer = new ByteWriter();
const reader = new ByteReader();

/** Turns calls into records and back; PROTOCOL.md describes their bytes. */
export class RPC {
  /** Bytes before the body of a record: its length. */
  static readonly RPC_HEADER_SIZE = 4;

  /** `cfg` is the schema in force, one object for all connections. */
  constructor(public cfg: Schema) {}

  /** The whole record of a call; throws when an argument is not what the schema asks for. */
  pack(id: number, ...args: unknown[]): Uint8Array<ArrayBuffer> {
    const coders = this.cfg.getArgs(id);
    if (!coders) throw new TypeError(`no procedure ${id}`);
    writer.reset();
    writer.fixed(0);
    writer.fixed(id);
    coders.forEach((coder, i) => {
      coder.write(writer, args[i]);
    });
    return writer.toRecord();
  }

  /**
   * The call in the body from `offset` to the end of the buffer: its id and its arguments; nothing when it
   * cannot be read.
   */
  unpack(buffer: Uint8Array, offset: number): [id: number, ...args: unknown[]] | undefined {
    try {
      reader.open(buffer, offset);
      const id = reader.fixed();
      const args = this.cfg.getArgs(id)?.map((coder) => coder.read(reader));
      return args && reader.left === 0 ? [id, ...args] : undefined;
    } catch {
      return undefined;
    }
  }

  /** For the log: what a body is that cannot be read. */
  describe(body: Uint8Array): string {
    if (body.length < 4) return "a body without an id";
    reader.open(body, 0);
    const id = reader.fixed();
    const name = this.cfg.getPnameFromPid(id);
    return name
      ? `${name}: its ${body.length} bytes are not what the schema says`
      : `the schema has no id ${id}`;
  }
}
