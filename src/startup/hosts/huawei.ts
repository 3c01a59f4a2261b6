import type { Host, HostGlobals } from "./Host";
import { PLATFORM_ID } from "./platforms";

/** What the game asks of the Huawei quick-game host, apart from its services. */
export interface HuaweiHost {
  exitApplication(): void;
}

/** The Huawei quick game, when the client runs there. */
export function huaweiHost({ hbs }: HostGlobals): Partial<Host> | undefined {
  return (
    hbs && {
      id: PLATFORM_ID.HUAWEI_QUICK,
      // The page lies on the device.
      restart: () => location.reload(),
      isEasilyLeft: false,
      onTermsRefused: () => hbs.exitApplication(),
      hasReviewChannel: true,
    }
  );
}
