import { ByteCodec, type Coder } from "./ByteCodec";
import { parseSchema } from "./SchemaText";

/** A procedure as the wire needs it. */
interface Procedure {
  name: string;
  /** How its arguments travel, without the addressee. */
  args: Coder[];
}

/** The procedures in force: their names, ids and layouts, as the server last pushed them. */
export class Schema {
  private procedures = new Map<number, Procedure>();
  private ids = new Map<string, number>();

  /** Takes over a schema text. Throws for a broken one, and what was in force stays so. */
  load(text: string): void {
    const { classes, procedures } = parseSchema(text);
    const codec = new ByteCodec(classes);
    this.procedures = new Map(
      procedures.map(({ id, name, args }) => [id, { name, args: codec.codersOf(args.slice(1)) }]),
    );
    this.ids = new Map(procedures.map(({ id, name }) => [name, id]));
  }

  /** The id of a procedure; 0 when the schema lacks it. */
  getPidFromPname(name: string): number {
    return this.ids.get(name) ?? 0;
  }

  /** The name of a procedure; nothing when the schema lacks it. */
  getPnameFromPid(id: number): string | undefined {
    return this.procedures.get(id)?.name;
  }

  /** How the arguments of a procedure travel; nothing when the schema lacks it. */
  getArgs(id: number): Coder[] | undefined {
    return this.procedures.get(id)?.args;
  }
}
