const built: Record<string, string | undefined> = import.meta.env;
const setting = (name: string) => built[`VITE_${name}`] ?? "";

/**
 * What the hosts and the publisher have issued to the game, and where their servers are. A build for one of them sets
 * its own, like `VITE_HUAWEI_APP_ID=…`; there are no values without it.
 */
export const hostSettings = {
  /** The game's resource server: legal documents, and pictures for the host's own controls. Empty for the page's own. */
  resourceDomain: setting("RESOURCE_DOMAIN"),

  /** The picture of a shared invitation on the WeChat host's image service, and its id there. */
  wechatShareImage: setting("WECHAT_SHARE_IMAGE"),
  wechatShareImageId: setting("WECHAT_SHARE_IMAGE_ID"),
  /** The game at the WeChat host's payment. */
  wechatOfferId: setting("WECHAT_OFFER_ID"),

  /** The game at the Huawei host, and the key with which its purchases can be checked. */
  huaweiAppId: setting("HUAWEI_APP_ID"),
  huaweiPublicKey: setting("HUAWEI_PUBLIC_KEY"),

  /** The publisher's server; the game, its channel and its key there. */
  publisherDomain: setting("PUBLISHER_DOMAIN"),
  publisherAppId: setting("PUBLISHER_APP_ID"),
  publisherChannel: setting("PUBLISHER_CHANNEL"),
  publisherAppKey: setting("PUBLISHER_APP_KEY"),
};
