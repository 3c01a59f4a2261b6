/*
 * Fills one player's panel with head picture, name, level and total force, read from GamePto for
 * the side asked for; BattleUiView fills one panel per side when a fight opens with the players
 * shown.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GamePto } from "../GamePto";
import { FightSide } from "../map/GameObjConst";

/** One of the two players who face each other before a fight. */
export class BattleUserInfo extends BaseComponent {
  @BindView(SpriteExtends) private spHead!: SpriteExtends;
  @BindView(Label) private lblUserName!: Label;
  @BindView(Label) private lblUserPower!: Label;
  @BindView(Label) private lblLv!: Label;

  /** Shows who leads this side. */
  show(side: FightSide): void {
    // Any side but SideAttack gets the defender's record. It is read once per call, so later
    // changes need another call.
    const user = side === FightSide.SideAttack ? GamePto.getAttackUserInfo() : GamePto.getDefenceUserInfo();
    this.spHead.loadHeadSpriteFrame(user.avatar);
    this.lblUserName.text = user.name;
    this.lblLv.text = `#${user.grade}`;
    this.lblUserPower.text = getNumberSimplify(user.totalForce);
  }
}
