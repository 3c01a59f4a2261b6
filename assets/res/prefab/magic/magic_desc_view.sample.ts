/*
 * Supplies sample magicals for `ackInfo` and `defInfo` only, sharing the fields in `magical`;
 * `satisfies` checks the shape while compiling.
 */
import type { MagicDescParams } from "@/forge/magicals/MagicDescView";

const magical = { sbid: "", grade: 100, force: [0, 128_400], extra: '{"attack":81250,"hp":943000}' };

export default {
  ackInfo: {
    ...magical,
    sbTmpId: 242101,
    qua: 8,
    isSkills: [
      { id: "WJSX1005", args: [1250] },
      { id: "WJSX1027", args: [1025] },
    ],
  },
  defInfo: { ...magical, sbTmpId: 242202, qua: 3, isSkills: [{ id: "WJSX1008", args: [140] }] },
} satisfies MagicDescParams;
