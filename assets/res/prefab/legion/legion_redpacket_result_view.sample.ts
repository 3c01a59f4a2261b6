/*
 * A sample result with one reward, checked against RedPacketResult.
 */
import type { RedPacketResult } from "@/legion/daily/LegionRedPacketResultView";

export default { items: [{ id: 101000, amount: 1500 }] } satisfies RedPacketResult;
