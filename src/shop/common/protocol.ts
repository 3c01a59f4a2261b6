import { int, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

/** A gift pack, and how often the player has had it. */
export const Pack = record("offer_pack_t", { giftId: text, boughtCnt: int });
export type Pack = Value<typeof Pack>;

/** None: each offer sends its packs with calls of its own. */
export const calls = procedures({});
