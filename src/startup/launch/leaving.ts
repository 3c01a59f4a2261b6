import { EditBox } from "@/engine/components/EditBox";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";

/** Whether the player would lose a fight, a defence that he lays out, or words that he has half written. */
export const isBusy = () => GameConst.IS_IN_BATTLE || GameConst.IS_EDITOR || EditBox.drafts.size > 0;

/** From now on the browser asks a busy player before a wrong key or swipe takes him out of the game. */
export function watchForLeaving(): void {
  if (!host.isEasilyLeft) return;
  addEventListener("beforeunload", (event) => {
    // When the game begins anew by itself, the page has said so.
    const isMeant = document.querySelector("#notice.fault") !== null;
    // Browsers of 2023 do not ask for `preventDefault` alone.
    if (isBusy() && !isMeant && !FeatureLinks.showsResult()) event.returnValue = true;
  });
}
