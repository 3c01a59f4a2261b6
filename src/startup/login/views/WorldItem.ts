import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { LoginWorld } from "@/startup/login/protocol";
import type { WorldChoice } from "./worldTabs";

/** A game world that the player may choose. */
export class WorldItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblAccount!: Label;
  @BindView() private current!: Node;
  @BindView() private recommended!: Node;

  /** Shows the world with the player's account there, if there is one. */
  updateData({ hostId, hostName }: LoginWorld, { userAc, recomment, curHostId }: WorldChoice) {
    const account = userAc.find((one) => one.hostId === hostId);
    this.lblName.text = hostName;
    this.lblAccount.text = account ? `${account.name}  ${account.lv}级` : "";
    this.current.active = hostId === curHostId;
    this.recommended.active = !this.current.active && recomment.includes(hostId);
  }
}
