/*
 * Shows the running attack and lets the player challenge rivals, choose a boost or skip fights.
 * The data lives in LegionBrawlAttackPto and LegionBrawlPto: the screen asks for the enemy, and
 * each answer stores its part and emits an event that redraws everything. A rank update serves as
 * the signal to check whether the attack is over and the hall should follow.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { closeViews } from "@/foundation/unlock/closeViews";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showRules, showTips } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { showBanner } from "../../parts/habits";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";
import { LegionBrawlRivalItem } from "./LegionBrawlRivalItem";

/** An attack on a legion: three of its members stand before their gate, and the player chooses one. */
export class LegionBrawlBattleView extends BaseView {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblEnemy!: Label;
  @BindView(CellRack) private rivals!: CellRack;
  @BindView(ProgressBar) private barVigor!: ProgressBar;
  @BindView(Label) private lblVigor!: Label;
  @BindView(Label) private lblKills!: Label;
  @BindView(Label) private lblScore!: Label;
  @BindView(Button) private btnSkip!: Button;
  @BindView() private skipTick!: Node;
  @BindView(Button) private btnBuff!: Button;
  @BindView(Button) private btnAttr!: Button;
  @BindView(Button) private btnOneKey!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) protected btnClose!: Button;

  override onEnable() {
    hear(
      this,
      this.show,
      EventConfig.LEGION_BRAWL_ENEMY_INFO_UPDATE,
      EventConfig.LEGION_BRAWL_ENEMY_LIST_UPDATE,
    );
    hear(this, this.leaveIfEnded, EventConfig.LEGION_BRAWL_USER_RANK_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // isBattle turns false at battleTs.endTs even if the server has not yet changed the state, and
    // LegionBrawlPto emits this event in that very second.
    this.lastsWhile(LegionBrawlPto.isBattle, EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    closeViews(ViewConfig.LEGION_BRAWL);
    this.keepFresh(() => LegionBrawlAttackPto.rpc_server_legion_brawl_enemy_info());
    // An enemy known from before is drawn at once; the answer to the request then brings it up to
    // date.
    this.show();
  }

  /**
   * The order matters: the first four buttons work at any time, and the check of fightCnt then
   * bars both one-key and skip. If skipBattle were 3, a player with 2 fights would get the tip,
   * and with 3 the button would work. An enemy not yet known counts as 0 fights.
   */
  override onClickHandler(button: Button) {
    playClick();
    const { lbl: enemy } = LegionBrawlAttackPto;
    const { misc } = LegionBrawlPto;
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnBuff) openView(ViewConfig.LEGION_BRAWL_BUFF);
    else if (button === this.btnAttr) openView(ViewConfig.LEGION_BRAWL_ATT);
    else if (button === this.btnTips) showRules(TextConfig.LEGION_BRAWL);
    else if ((enemy?.fightCnt ?? 0) < misc.skipBattle) showTips(`本期挑战${misc.skipBattle}次后开启`);
    else if (button === this.btnOneKey) {
      if (!PendingCall.holdsUp(LegionBrawlPto.rpc_server_legion_brawl_one_key_fight))
        openView(ViewConfig.LEGION_BRAWL_ONEKEY);
    } else if (button === this.btnSkip) {
      // Switches between 0 and 1. The value is kept in LegionBrawlPto, so it outlasts this screen
      // until the next battle starts or a settlement ends.
      LegionBrawlPto.skipFight = 1 - LegionBrawlPto.skipFight;
      this.show();
    }
  }

  private show() {
    // Enemy and rivals come in separate answers, either of which may still be missing. Without
    // rivals the rack stays empty; without an enemy nothing is drawn.
    const { lbl: enemy, lbb: rivals = [] } = LegionBrawlAttackPto;
    const { misc, skipFight } = LegionBrawlPto;
    if (!enemy) return;
    showBanner(this.imgBanner, enemy.icon);
    this.lblEnemy.text = `【${enemy.host.name}】${enemy.name}`;
    // The bar takes a fraction: 30 vigor of an initial 120 would give 0.25.
    this.barVigor.progress = enemy.vigor / misc.initVigor;
    this.lblVigor.text = `${enemy.vigor}/${misc.initVigor}`;
    this.lblKills.text = `${enemy.killCnt}/${enemy.totalMember}`;
    this.lblScore.text = String(enemy.score);
    this.skipTick.active = skipFight === 1;
    // Boosts are numbered from 1, so 0 means that none is chosen yet; after the choice the button
    // disappears.
    this.btnBuff.node.active = enemy.propIdx === 0;
    this.rivals.show(knownBy(rivals, "uid"), (cell, rival) =>
      cell.getComponent(LegionBrawlRivalItem)?.updateData(rival),
    );
  }

  /** Once the player has seen the attack's result, or missed it in an outage, the hall takes over. */
  private leaveIfEnded() {
    // Both must be gone: an end still to be seen keeps the player here for the result, and an
    // enemy means that the attack goes on.
    const { lbme: unseenEnd, lbu: user } = LegionBrawlPto;
    if (!unseenEnd && !user?.enemyLid) openView(ViewConfig.LEGION_BRAWL);
  }
}
