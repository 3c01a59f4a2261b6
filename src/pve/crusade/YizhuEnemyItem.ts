/*
 * Shows one enemy of the room and sends the player's attack on him. The item stores just his id;
 * his state is read from FightAlienPto at each drawing and each click. News of a single enemy
 * arrives as an event and redraws the item concerned, while a tick each second renews the time of
 * his return.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, openView, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { timeUntil } from "./crusadeText";
import { FightAlienPto } from "./FightAlienPto";
import { FULL_LIFE, type YzMonsterInfo } from "./protocol";

/** An enemy of the room: his life, whether somebody fights him, and when he comes back once beaten. */
export class YizhuEnemyItem extends BaseComponent {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(ProgressBar) private barLife!: ProgressBar;
  @BindView() private beaten!: Node;
  @BindView() private underAttack!: Node;
  @BindView(Label) private lblRecover!: Label;
  @BindView(Button) private btnInfo!: Button;
  @BindView(Button) private btnAttack!: Button;

  private id = 0;

  override onEnable() {
    hear(this, this.onUpdate, EventConfig.YZ_PASS_UPDATE);
    this.schedule(this.showRecovery, 1);
  }

  /** Shows the enemy of this id as the room knows him. */
  updateData(id: number) {
    const row = FightAlienPto.getYzEnemy(id);
    // An enemy the room does not know gets zeros: his bar is empty, yet he counts as neither
    // beaten nor under attack.
    const { hpPercent = 0, isDead = 0, isFight = 0 } = FightAlienPto.getEnemyInfo(id) ?? {};
    this.id = id;
    this.lblName.text = row?.name ?? "";
    this.imgHead.loadSpriteFrame(row?.head, UrlConfig.YZ_ATLAS);
    this.imgHead.grey = isDead !== 0;
    this.barLife.progress = hpPercent / FULL_LIFE;
    this.beaten.active = isDead !== 0;
    // Beaten outranks fought: a dead enemy shows no fight even if `isFight` is still set. The
    // attack button needs both to be off.
    this.underAttack.active = !isDead && isFight !== 0;
    this.btnAttack.node.active = !isDead && !isFight;
    this.showRecovery();
  }

  /**
   * The order of the checks decides which answer the player gets. A beaten enemy yields a tip for
   * either button. Information comes before the cooldown and the fight of others, so that it can
   * be read during both. The request goes out when nothing stands in its way.
   */
  override onClickHandler(button: Button) {
    playClick();
    // Read afresh, as the enemy may have changed since the item was drawn.
    const enemy = FightAlienPto.getEnemyInfo(this.id);
    if (enemy?.isDead) showTips("敌军已被击破，请更换目标");
    else if (button === this.btnInfo) openView(ViewConfig.YZ_INFO, this.id);
    else if ((FightAlienPto.yzInfo?.nextFightTime ?? 0) > ServerTime.now()) showTips("攻打正在冷却中");
    else if (enemy?.isFight) showTips("敌军正在被其他玩家讨伐，请更换目标");
    else FightAlienPto.rpc_server_fight_alien_fight(this.id);
  }

  private onUpdate({ idx }: YzMonsterInfo) {
    // Every item hears of every changed enemy, so the others must let the event pass.
    if (idx === this.id) this.updateData(idx);
  }

  private readonly showRecovery = () => {
    // The text vanishes in the very second he is due: with a return at 1060 it shows at 1059 and
    // is empty at 1060. FightAlienPto then sets the time to 0 and asks the server for his new
    // state.
    const time = FightAlienPto.getEnemyInfo(this.id)?.recoverTime ?? 0;
    this.lblRecover.text = time > ServerTime.now() ? `${timeUntil(time)}刷新` : "";
  };
}
