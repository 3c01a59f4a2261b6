import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A game server of the developers' list. */
export interface ServerEntry {
  name: string;
  url: string;
  /** What it says of accounts that it treats in their own ways. */
  accounts?: string;
}

/** A row of the developers' server list. */
export class ServerItem extends ListItem {
  @BindView(Label) private lblName!: Label;

  /** Shows this server. */
  setServerInfo({ name }: ServerEntry) {
    this.lblName.text = name;
  }
}
