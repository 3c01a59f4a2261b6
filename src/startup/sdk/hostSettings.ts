// The build itself reads this list, too: it knows no "@", and has no environment yet.
import { readSettings } from "../config/buildSettings.ts";

/**
 * What the hosts and the publisher have issued to the game, and where their servers are. A build for one of them sets
 * its own, like `VITE_HUAWEI_APP_ID=…`; there are no values without it.
 */
export const hostSettings = readSettings(
  {
    /** The game's resource server: legal documents, and pictures for the host's own controls. Empty for the page's own. */
    resourceDomain: "",

    /** The picture of a shared invitation on the WeChat host's image service, and its id there. */
    wechatShareImage: "",
    wechatShareImageId: "",
    /** The game at the WeChat host's payment. */
    wechatOfferId: "",

    /** The game at the Huawei host, and the key with which its purchases can be checked. */
    huaweiAppId: "",
    huaweiPublicKey: "",

    /** The publisher's server; the game, its channel and its key there. */
    publisherDomain: "",
    publisherAppId: "",
    publisherChannel: "",
    publisherAppKey: "",
  },
  import.meta.env ?? {},
);
