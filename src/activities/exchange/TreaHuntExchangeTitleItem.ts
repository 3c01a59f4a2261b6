/*
 * Compares the round that the activity has reached with the vault's own, and from this chooses the
 * words and whether the plate is grey. A vault opens at its round exactly: at round 2, vault 2 is
 * open and vault 3 is not.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { ACT_Id } from "../ACT_Id";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { type Vault, vaultLockText } from "./vaults";

/** The title of a vault, or what opens it. */
export class TreaHuntExchangeTitleItem extends ListItem {
  @BindView(Label) private lblTitle!: Label;
  @BindView(SpriteExtends) private plate!: SpriteExtends;

  /** Shows a vault. */
  updateData(actId: ACT_Id, { round }: Vault) {
    const isOpen = WeeklyActPto.getRound(actId) >= round;
    this.lblTitle.text = isOpen ? `${round}级宝库` : vaultLockText(round);
    this.plate.grey = !isOpen;
    // The width follows the text just set, so it has to come after it; a text 200 wide gets a
    // plate of 272.
    this.plate.node.width = this.lblTitle.textWidth + 72;
  }
}
