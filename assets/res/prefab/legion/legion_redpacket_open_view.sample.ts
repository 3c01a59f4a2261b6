/*
 * One sample red packet, which the compiler checks against RedPacket.
 */
import type { RedPacket } from "@/legion/daily/protocol";

export default { packId: 1, uid: 20_001, name: "常山赵子龙", avatar: "3" } satisfies RedPacket;
