import { expect, it } from "vitest";
import { rulesOf } from "@/startup/rpc/rulesOf";
import { writeSchema } from "@/startup/rpc/SchemaText";
import { protocolFiles } from "./schema";

// After a change of the login protocol: npx vitest run --project unit standin/schema -u
it("packs a bootstrap schema that is up to date", async () => {
  await expect(writeSchema(rulesOf(protocolFiles, true))).toMatchFileSnapshot("../assets/res/rpc.txt");
});
