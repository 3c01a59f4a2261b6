import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RedTap } from "./RedTap";
import { tapLetters } from "./tapLetters";

/** A tab with a caption, and a padlock as long as its page is locked. */
export class CommonTabItem extends RedTap {
  @BindView(Label) private lblName!: Label;
  @BindView() private imgLock!: Node;
  @BindView() private plate!: Node;
  @BindView() private line!: Node;

  /** Fills the tab; `redPath` is what its red dot follows. */
  updateData(name: string, unlocked: boolean, redPath = "") {
    this.lblName.text = name;
    this.imgLock.active = !unlocked;
    this.line.active = !this.isLast;
    this.bindRed(redPath);
  }

  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
    Object.assign(this.lblName, tapLetters(chosen));
  }
}
