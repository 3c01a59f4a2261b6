import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";

/** How the player information is opened for somebody met in a list or a text. */
const FROM_A_LIST = 2;

/** Shows what is known of another player. */
export function showPlayer(uid: number) {
  openView(ViewConfig.PLAYER_INFO, { uid, type: FROM_A_LIST });
}
