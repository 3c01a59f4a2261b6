/*
 * Sample data: one general going from star 2 to star 3.
 */
import { guanYu } from "./samples";

export default {
  gid: guanYu.gid,
  oldInfo: { ...guanYu, star: 2 },
  newInfo: { ...guanYu, star: 3, force: [0, 131_900] },
};
