import { type ProtocolFiles, rulesOf } from "@/startup/rpc/rulesOf";
import { writeSchema } from "@/startup/rpc/SchemaText";

/** Every protocol file of the client. */
export const protocolFiles: ProtocolFiles = import.meta.glob("/src/**/protocol.ts", { eager: true });

/** The schema that the server pushes. */
export const schemaText = writeSchema(rulesOf(protocolFiles));
