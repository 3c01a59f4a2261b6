/*
 * Keeps a running sum of boss damage, fed by the hurt event. Every hit goes through the same path:
 * the sum grows, the labels and bar are redrawn from it, and one box drops for each reward step
 * the hit has crossed. The thresholds come from AlienInvadePto; the sum is the only state held
 * here.
 */
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AlienInvadePto } from "@/pve/invasion/AlienInvadePto";
import { GameConst } from "@/startup/config/GameConst";
import { BattleBoxReward } from "./BattleBoxReward";

/** The damage dealt to the invaders' chief, and the boxes that it has earned. It counts from 0 whenever it appears. */
export class BossHurtPanel extends BaseComponent {
  @BindView(ProgressBar) private barHurt!: ProgressBar;
  /** As long as the fill; a spark rides on its end. */
  @BindView() private nodeBar!: Node;
  @BindView(Label) private lblHurt!: Label;
  @BindView(Label) private lblRewardCnts!: Label;
  @BindView() private nodeChest!: Node;

  /** Layout of a flying box. */
  nodeRewardBoxTemplate!: Prefab;

  private bossHurt = 0;

  override onEnable() {
    this.bossHurt = 0;
    this.paint();
    hear(this, this.onBossHurt, EventConfig.BATTLE_BOSS_HURT);
  }

  private onBossHurt(damage: number, boss: { node: Node }) {
    // Must be read before the damage is added, since the loop below drops the difference. If the
    // count goes from 2 to 5, three boxes fall; if it stays at 2, none do.
    const before = AlienInvadePto.getCurReward(this.bossHurt);
    this.bossHurt += damage;
    this.paint();
    if (GameConst.INTERNAL_DEBUG) console.log("-----client hurt-----", this.bossHurt);
    for (let box = before; box < AlienInvadePto.getCurReward(this.bossHurt); box++) this.dropBox(boss.node);
  }

  private paint() {
    const [value, max] = [AlienInvadePto.getCurVal(this.bossHurt), AlienInvadePto.getCurMax(this.bossHurt)];
    this.lblHurt.text = `${getNumberSimplify(value)}/${getNumberSimplify(max)}`;
    this.barHurt.progress = value / max;
    // Follows the progress assignment so that the width is taken from the fill for the new value.
    this.nodeBar.width = this.barHurt.fill.width;
    this.lblRewardCnts.text = String(AlienInvadePto.getNextReward(this.bossHurt));
  }

  private dropBox(boss: Node) {
    // The damage is already counted and painted by now, so a destroyed boss node costs only the
    // flying box.
    if (!boss.isValid) {
      console.error("!!!Boss节点已被销毁");
      return;
    }
    const box = this.nodeRewardBoxTemplate.create();
    // The boss's place is converted to this panel's space because the box becomes its child.
    box.position = boss.toNode(this.node);
    box.addComponent(BattleBoxReward, { flyPos: this.nodeChest.toWorld() });
    this.node.addChild(box);
  }
}
