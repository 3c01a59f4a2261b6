import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ShopType } from "@/foundation/config/ViewConfig";
import type { Tab } from "@/foundation/widget/tabs/fillTabs";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** A page of the hub. */
export interface HubTab extends Tab {
  id: ShopType;
  /** Its painted head, if it has one. */
  painting?: string;
}

/** The pages that the switches of payment, advertisements and review allow. */
export function hubTabs(): HubTab[] {
  const { isSupportPayment, isSupportAds, isVerify } = ClientConfig;
  const hasOffers = isSupportPayment && !isVerify;
  // biome-ignore format: a table
  const tabs: [boolean, HubTab][] = [
    [hasOffers, { id: ShopType.ACTIVITY_ID, name: "超值礼包", dot: RedDotConfig.ACTIVITY_ACT, painting: "img_activities_05" }],
    [isSupportAds, { id: ShopType.AD_VIEW_ID, name: "福 利", dot: RedDotConfig.SHOP_AD }],
    [isSupportPayment, { id: ShopType.PAY_VIEW_ID, name: "充 值", painting: "img_activities_03" }],
    [hasOffers, { id: ShopType.RECHANGE_ID, name: "点 券", painting: "img_activities_04" }],
  ];
  return tabs.flatMap(([isThere, tab]) => (isThere ? tab : []));
}
