import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { GameConst } from "@/startup/config/GameConst";
import { channelText } from "@/startup/login/loginRequest";

/** What a list of products sells, and the sign of its money. */
interface Wares {
  keys: string[];
  symbol: string;
}

/** Nothing for sale. */
export const NO_WARES: Wares = { keys: [], symbol: "" };

function channelOf(key: string) {
  const row = tableRow<{ market: number; symbol: string }>(TableConfig.INFO_CHANNEL, key);
  if (!row) console.log("---配置没有渠道---", key);
  return row;
}

/** The products that buy yuanbao on this channel; the stores that review a version have a market of their own. */
export function yuanbaoWares(): Wares {
  const channel = channelOf(channelText());
  if (!channel) return NO_WARES;
  const market = tableRow<{ product_id: string[] }>(TableConfig.INFO_MARKET, channel.market);
  if (!market) console.log("---配置没有市场---", channel.market);
  return { keys: market?.product_id ?? [], symbol: channel.symbol };
}

/** The keys of the packs of vouchers. */
export function voucherWares(): Wares {
  const channel = channelOf(GameConst.CHANNEL);
  const packs = wholeTable(TableConfig.INFO_RECHANGE_VOUCHER);
  return channel ? { keys: Object.keys(packs), symbol: channel.symbol } : NO_WARES;
}
