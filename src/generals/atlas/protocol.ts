import {
  int,
  list,
  named,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";
import { GeneralProperty } from "../protocol";

/** Progress of one kind of the collection atlas: honour earned, and how much of it has been turned into attributes. */
export const CardHonorInfo = record("card_honor_t", { type: int, curHonor: int, lastAttrHonor: int });
export type CardHonorInfo = Value<typeof CardHonorInfo>;

/** The star that a general had when its card was last recorded; `gid` is the template. */
export const CardStar = record("card_general_t", { gid: int, star: int });
export type CardStar = Value<typeof CardStar>;

/** A kind of horse in the atlas. */
export const CardHorse = record("card_horse_t", { hsTmpId: int, star: int });
export type CardHorse = Value<typeof CardHorse>;

export const calls = procedures({
  rpc_client_card_honor_info: [list(CardHonorInfo)],
  rpc_client_card_honor_update: [CardHonorInfo],
  rpc_server_card_active_attr: onceEach("rpc_client_card_active_attr", named("type", int)),
  rpc_client_card_active_attr: [named("type", int), result("激活失败", 1)],

  rpc_client_card_general_rec: [list(CardStar)],
  rpc_server_card_general_update: onceEach("rpc_client_card_general_update", named("gTmpId", int)),
  rpc_client_card_general_update: [result("激活失败", 1)],

  rpc_client_card_horse_list: [list(CardHorse)],
  rpc_client_card_horse_update: [CardHorse],

  rpc_server_card_property: repeatable(named("type", int), named("tmpId", int)),
  rpc_client_card_property: [
    named("type", int),
    named("tmpId", int),
    named("force", list(int)),
    GeneralProperty,
  ],
});
