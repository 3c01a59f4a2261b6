/*
 * Shows a member's portrait line, score and defeated force, or an open place. Member and player
 * are passed separately because they can be missing independently: FightSelfInfo passes a player
 * without a member for somebody who takes no part.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { type Person, PersonLine } from "../../parts/PersonLine";
import type { BattleMember } from "../protocol";

/** What one member has done in this turn. */
export class FightMvpInfo extends BaseComponent {
  @BindView(PersonLine) protected person!: PersonLine;
  @BindView(Label) protected lblScore!: Label;
  @BindView(Label) protected lblBeaten!: Label;
  @BindView() private nodeNobody!: Node;

  /** Shows a member; without a player the place is open. */
  initView(member: BattleMember | undefined, player: Person | undefined) {
    this.person.node.active = player !== undefined;
    this.nodeNobody.active = !player;
    this.person.show(player);
    // A score of 45 reads "45%"; without a member it is a bare "0", and the force below falls back
    // to 0 as well.
    this.lblScore.text = member ? `${member.score}%` : "0";
    this.lblBeaten.text = getNumberSimplify(member?.fightGetForce ?? 0);
  }
}
