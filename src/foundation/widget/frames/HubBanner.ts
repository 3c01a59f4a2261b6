import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { onInk, titleGold } from "@/foundation/kit/colors";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** What a banner says of its door. */
export interface HubDoor {
  /** Its painting below `ui/hub`. */
  art: string;
  name: string;
  /** What the player does there, in a few words. */
  motto: string;
  /** How things stand there, like ["当前：", "第12关"]. */
  state?: [label: string, value: string];
}

const FADED = ["#F4F4EE", "#A9AEAA"];

/** A door of a hub as a painted banner; a locked one fades and says what it waits for. */
export class HubBanner extends ListItem {
  @BindView(Sprite) private art!: Sprite;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView() private state!: Node;
  @BindView(RichText) private lblState!: RichText;
  @BindView() private lock!: Node;
  @BindView(Label) private lblLock!: Label;
  @BindView() private red!: Node;

  /** `condition` is what `openLock` says: empty for an open door. `dot` is the path of its red dot. */
  show({ art, name, motto, state }: HubDoor, condition: string, dot?: string) {
    const locked = condition !== "";
    this.art.picture = `res/ui/hub/${art}`;
    this.art.grey = locked;
    this.lblName.text = name;
    this.lblName.gradient = locked ? FADED : titleGold;
    this.lblDesc.text = motto;
    this.state.active = !!state && !locked;
    this.lblState.text = state ? `${state[0]}<color=${onInk.gain}>${state[1]}</color>` : "";
    this.lock.active = locked;
    this.lblLock.text = condition;
    if (locked) this.lock.width = this.lblLock.node.x + this.lblLock.textWidth + 18;
    showDot(this.red, locked ? undefined : dot);
  }
}
