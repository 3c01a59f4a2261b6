import { basename } from "node:path";
import { BaseSequencer } from "vitest/node";

type Files = Parameters<BaseSequencer["sort"]>[0];

/** The test files that take longest, the longest one first. */
const LONG = ["screens", "battle-ends", "newcomer", "views", "battle"];

/** Begins with what takes longest, so that the last file does not run alone at the end. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: Files) {
    const place = ({ moduleId }: Files[number]) => {
      const at = LONG.indexOf(basename(moduleId, ".test.ts"));
      return at < 0 ? LONG.length : at;
    };
    return (await super.sort(files)).sort((a, b) => place(a) - place(b));
  }
}
