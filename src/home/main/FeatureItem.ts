import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { onInk } from "@/foundation/kit/colors";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/ListItem";
import type { FeatureEntry } from "./FeatureEntry";

/** A feature as a large tablet; a locked one is grey and says what it waits for. */
export class FeatureItem extends ListItem {
  @BindView() private glow!: Node;
  @BindView(Sprite) private icon!: Sprite;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView() private lead!: Node;
  @BindView() private lock!: Node;
  @BindView() private red!: Node;

  /** The entry that it shows; the guide finds it by this. */
  _info: FeatureEntry | undefined;

  updateData(entry: FeatureEntry, red: boolean) {
    const { name, desc, picture, lock } = entry;
    const reason = openLock(lock);
    this._info = entry;
    this.glow.active = !reason;
    this.icon.picture = picture;
    this.icon.grey = reason !== "";
    this.lblName.text = name;
    this.lblDesc.text = reason || desc;
    this.lblDesc.color = reason ? onInk.minor : onInk.body;
    this.lead.active = !reason;
    this.lock.active = reason !== "";
    this.red.active = red && !reason;
  }
}
