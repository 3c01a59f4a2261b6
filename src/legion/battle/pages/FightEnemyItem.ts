/*
 * Shows one enemy member with either a button to challenge him or a stamp that tells why there is
 * none. stampOf makes that choice from the member's status and the player's own challenges against
 * him. A click checks locally that the player takes part and has challenges left before the attack
 * is sent for the uid that initView stored.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PersonLine } from "../../parts/PersonLine";
import { DefenderState } from "../LegionBattleData";
import { LegionBattlePto } from "../LegionBattlePto";
import type { BattleMember, BattlePlayer } from "../protocol";

/** The stamp that stands where an enemy cannot be challenged; "" where he can. */
export function stampOf(status: number, myAtkCnt: number): string {
  // The order of the tests ranks the reasons: a fallen enemy shows that stamp even if the player
  // has fought him, and an engaged enemy with myAtkCnt 1 shows font04, not font03.
  if (status === DefenderState.Fallen) return "img_jtz_font05";
  if (myAtkCnt === 1) return "img_jtz_font04";
  return status === DefenderState.Engaged ? "img_jtz_font03" : "";
}

/** A member of the enemy's legion. */
export class FightEnemyItem extends ListItem {
  @BindView(Label) private lblRank!: Label;
  @BindView(PersonLine) private person!: PersonLine;
  @BindView(SpriteExtends) private imgStatus!: SpriteExtends;
  @BindView(Button) private btnFight!: Button;

  private uid = 0;

  /** Shows the enemy at this place of the list, from 0. */
  initView(index: number, member: BattleMember, player: BattlePlayer) {
    // Kept for onClickHandler, which sends it as the target; a row reused for another member must
    // therefore pass through here again.
    this.uid = member.uid;
    this.lblRank.text = String(index + 1);
    this.person.show(player);
    this.updateMemberStatus(member.status, member.myAtkCnt);
  }

  /** Shows the button, or why there is none. */
  updateMemberStatus(status: number, myAtkCnt: number) {
    const picture = stampOf(status, myAtkCnt);
    this.imgStatus.loadSpriteFrame(picture, UrlConfig.LEGION_BATTLE_ATLAS);
    // Stamp and button are switched by opposite tests on the same picture, so exactly one of them
    // is visible.
    this.imgStatus.node.active = picture !== "";
    this.btnFight.node.active = picture === "";
  }

  override onClickHandler() {
    playClick();
    const own = LegionBattlePto.ownMember;
    // Taking part is tested first because challengesLeft needs a member to count for.
    if (!own) showTips("不满足挑战条件");
    else if (LegionBattlePto.challengesLeft(own) <= 0) showTips("挑战次数不足");
    else LegionBattlePto.rpc_server_legion_battle_attack(this.uid);
  }
}
