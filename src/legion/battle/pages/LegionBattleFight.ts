/*
 * Shows the player's remaining challenges and the enemy's members, strongest first. Data comes
 * from LegionBattlePto and is joined with player profiles by uid. A change of legion status
 * redraws the whole page through the base class, while a member update redraws only the fighters.
 * Outside a running fight phase the page emits an event by which LegionBattleMain returns to its
 * first tab.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { fillList, hear } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { BasicPto } from "@/home/player/BasicPto";
import { PersonLine } from "../../parts/PersonLine";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleSeasonPto } from "../LegionBattleSeasonPto";
import { isFightPhase } from "../seasonTimes";
import { FightEnemyItem } from "./FightEnemyItem";
import { LegionBattlePage } from "./LegionBattlePage";

/** The second page of the legion battle: the enemy's members, to challenge. */
export class LegionBattleFight extends LegionBattlePage {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(PersonLine) private own!: PersonLine;
  @BindView() private nodeLeft!: Node;
  @BindView(Label) private lblLeft!: Label;

  override onEnable() {
    super.onEnable();
    hear(this, this.showFighters, EventConfig.LEGION_BATTLE_MEMBER_UPDATE);
  }

  override initView() {
    super.initView();
    this.showFighters();
    this.lblStatus.text = `对战时间：${LegionBattleSeasonPto.getStateTime(this.state)}`;
    // Both tests are needed, since a season that is over still names its last phase, which may be
    // a fight.
    if (!this.isRunning || !isFightPhase(this.state))
      EventManager.Instance.emit(EventConfig.LEGION_BATTLE_VIEW_CHANGE);
  }

  private showFighters() {
    const { ownMember: own } = LegionBattlePto;
    const { legionBattleMisc } = LegionBattleSeasonPto;
    // A player who takes no part has no battle member, so the line falls back to his general
    // profile, and the counter below is replaced by a notice.
    this.own.show(own ? LegionBattlePto.getPlayerByUid(own.uid) : BasicPto.playerInfo);
    this.nodeLeft.active = own !== undefined;
    // With 2 challenges left out of an atkCnt of 3 this reads "2/3".
    this.lblLeft.text = own
      ? `${LegionBattlePto.challengesLeft(own)}/${legionBattleMisc.atkCnt}`
      : "无法挑战";

    // The sort reads player.force unchecked, so each enemy member needs a player record under his
    // uid. Sorting works on the new array made by map and leaves the order of the source list
    // alone. The sorted index becomes the rank, so the strongest enemy, at index 0, shows as 1.
    const enemies = LegionBattlePto.getEnemyMembers()
      .map((member) => ({ member, player: LegionBattlePto.getPlayerByUid(member.uid)! }))
      .sort((a, b) => getInt64(b.player.force) - getInt64(a.player.force));
    fillList(
      this.list,
      FightEnemyItem,
      known(enemies, ({ member }) => member.uid),
      (row, { member, player }, i) => row.initView(i, member, player),
      this.nodeEmpty,
    );
  }
}
