import { Label } from "@/engine/components/Label";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerHead } from "@/foundation/widget/PlayerHead";

/** A player as a line of a list shows one. */
export interface Person {
  uid: number;
  name: string;
  avatar: string;
  grade?: number;
  force: number[];
}

/** Head, name, level and force of a player; a touch on the head opens the player's card. */
export class PersonLine extends BaseComponent {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblForce!: Label;

  /** Shows a player; the line stays blank for one who is not known. */
  show(person: Person | undefined) {
    this.head.updateData(person?.avatar ?? "", person?.uid);
    this.lblName.text = person?.name ?? "";
    this.lblLv.text = person?.grade ? `Lv.${person.grade}` : "";
    this.lblForce.text = person ? getNumberSimplify(person.force) : "";
  }
}
