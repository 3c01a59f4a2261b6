import { type ProtocolFiles, rulesOf } from "@/startup/rpc/rulesOf";
import { writeSchema } from "@/startup/rpc/SchemaText";
import type { Procedures } from "@/startup/rpc/vocabulary";

/** Every protocol file of the client. */
export const protocolFiles: ProtocolFiles = import.meta.glob("/src/**/protocol.ts", { eager: true });

const rules = rulesOf(protocolFiles);

/** The schema that the server pushes. */
export const schemaText = writeSchema(rules);

/** The folder below `src/` whose protocol these procedures are, like "shop/cards". */
export const folderOf = (calls: Procedures): string =>
  rules.procedures.find(({ name }) => name in calls)?.module ?? "";
