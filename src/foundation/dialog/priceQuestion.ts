import { getNumberSimplify } from "@/foundation/text/NumberText";
import { StringUtils } from "@/foundation/text/StringUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import type { SureTipParams } from "./SureTipView";

/**
 * Words for the confirm dialog with a price among them, where the text has its "%s":
 * `SureTipView.openSureTip({ ...priceQuestion("是否花费%s购买？", 101000, 200), sureFun })`.
 */
export function priceQuestion(text: string, itemId: number, amount: number): SureTipParams {
  const [picture = "", atlas] = UrlConfig.getItemSmallIconById(itemId);
  const cut = picture.lastIndexOf("/");
  const price = `<img src='${picture.slice(cut + 1)}'/><b>${getNumberSimplify(amount)}</b>`;
  return { text: StringUtils.format(text, price), imageAtlasStr: atlas || picture.slice(0, cut) };
}
