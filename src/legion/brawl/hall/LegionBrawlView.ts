/*
 * Runs the brawl's main screen. Events redraw the player's score and attempts, while `tick` runs
 * once a second to find the current phase, count it down and end the screen when there is none.
 * The buttons open the other dialogs, and the match button goes through `match`, which relies on
 * the phase that `tick` found last.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { closeViews } from "@/foundation/unlock/closeViews";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, openView, playClick, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BasicPto } from "@/home/player/BasicPto";
import { placeText } from "@/pvp/cells/rankValue";
import { LegionPto } from "../../LegionPto";
import { showBanner } from "../../parts/habits";
import { LegionBrawlAttackPto } from "../attack/LegionBrawlAttackPto";
import { turnText } from "../brawlTexts";
import { LegionBrawlPto } from "../LegionBrawlPto";

/** The brawl's screen between two attacks: the time left, the player's standing, and the match button. */
export class LegionBrawlView extends BaseView {
  @BindView(SpriteExtends) private imgHero!: SpriteExtends;
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblTimes!: Label;
  @BindView(Label) private lblPhase!: Label;
  @BindView(Label) private lblHosts!: Label;
  @BindView(Label) private lblScore!: Label;
  @BindView(Label) private lblRank!: Label;
  @BindView() private nodeTili!: Node;
  @BindView(Label) private lblTili!: Label;
  @BindView(Label) private lblRecover!: Label;
  @BindView(Button) private btnMatch!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnExchange!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) protected btnClose!: Button;
  @BindView() private matchRed!: Node;
  @BindView() private rewardRed!: Node;
  @BindView() private shopRed!: Node;

  /**
   * Written by `tick` and read by `match`, so it can lag behind the clock by up to a second.
   */
  private isSettling = false;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.LEGION_BRAWL_MATCH, this.matchRed);
    followDot(this, RedDotConfig.LEGION_BRAWL_REWARD, this.rewardRed);
    followDot(this, RedDotConfig.LEGION_BRAWL_SHOP, this.shopRed);
  }

  override onEnable() {
    hear(
      this,
      this.showPlayer,
      EventConfig.LEGION_BRAWL_USER_INFO_UPDATE,
      EventConfig.LEGION_BRAWL_USER_RANK_UPDATE,
    );
    // The first scheduled run comes later, which is why `initView` also calls `tick` itself.
    this.schedule(this.tick, 1);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // The attack's screen gives way to this one, so the two do not stay open together.
    closeViews(ViewConfig.LEGION_BRAWL_BATTLE);
    this.imgHero.loadSpriteFrame(`${UrlConfig.GENERAL_BIG_IMG}/${BasicPto.getPlayerBody(BasicPto.headUrl)}`);
    showBanner(this.imgBanner, LegionPto.myInfo?.icon ?? "");
    this.lblRank.text = placeText(LegionBrawlPto.lur?.rankNo);
    this.showPlayer();
    // Fills times and phase at once and sets `isSettling` before the player can press the match
    // button.
    this.tick();
    // An attack's end that has not been seen yet is shown on top; its view clears `lbme` when it
    // goes.
    if (LegionBrawlPto.lbme) openView(ViewConfig.LEGION_BRAWL_RESULT);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnMatch) this.match();
    else if (button === this.btnRank) openView(ViewConfig.LEGION_BRAWL_RANK);
    else if (button === this.btnReward) openView(ViewConfig.LEGION_BRAWL_REWARD);
    else if (button === this.btnExchange) openView(ViewConfig.LEGION_BRAWL_SHOP);
    else if (button === this.btnTips) showRules(TextConfig.LEGION_BRAWL);
    else this.closeView();
  }

  private showPlayer() {
    const { lbt, lbu, misc } = LegionBrawlPto;
    this.lblScore.text = String(lbu?.score ?? 0);
    // Until the turn has come, the list of hosts is empty and only the heading shows.
    this.lblHosts.text = `参与区服：${lbt?.hosts.map(({ name }) => name).join(", ") ?? ""}`;
    this.lblTili.text = `${lbu?.tili ?? 0}/${misc.tiliNum}`;
  }

  /** Counts the phase down; outside both, and outside a legion, the screen has nothing to show. */
  private readonly tick = () => {
    const { lbt: turn, lbu: user } = LegionBrawlPto;
    const now = ServerTime.now();
    // A span includes its start but not its end. If battle runs from 100 to 200 and settling from
    // 200 to 300, then 200 already counts as settling and 300 as neither.
    const phase = [turn?.battleTs, turn?.settleTs].find(
      (span) => span && span.startTs <= now && now < span.endTs,
    );
    // Covers a turn that has not come, a moment outside both spans, and a brawl that is not to be
    // shown. The return keeps the code below from reading a missing phase.
    if (!turn || !phase || !LegionBrawlPto.isShow()) {
      this.end();
      return;
    }
    // A missing or zero time gives −1, which blanks the label. With recovery at 1000 and now at
    // 940, it counts down from 60; once the time has passed the label is blank again.
    const recovery = user?.tlRecoverTs ? user.tlRecoverTs - now : -1;
    // `phase` is one of the turn's own two objects, so comparing by identity tells which.
    this.isSettling = phase === turn.settleTs;
    this.lblTimes.text = `活动时间： ${turnText(turn)}`;
    this.lblPhase.text = `${this.isSettling ? "结算中" : "开启中"}：${TimeUtils.CD2StrNum(phase.endTs - now)}`;
    // Attempts are of no use while settling, so their node is hidden.
    this.nodeTili.active = !this.isSettling;
    this.lblRecover.text = recovery >= 0 ? `${TimeUtils.CD2StrNum(recovery)}后+1` : "";
  };

  /**
   * Decides what the match button does. The checks run in order and the first that applies wins,
   * so the player gets one message at most.
   */
  private match() {
    const { lur: rank, lbu: user } = LegionBrawlPto;
    // A missing rank record counts as not allowed to join, just like `canJoin` other than 1.
    if (rank?.canJoin !== 1) showTips("不满足条件参加活动");
    else if (this.isSettling) showTips("结算阶段无法匹配");
    else if (!user) return;
    // The player has sent the matching dialog away without attacking.
    else if (user.enemyLid) openView(ViewConfig.LEGION_BRAWL_BATTLE);
    else if (user.tili < 1) showTips("次数不足");
    else LegionBrawlAttackPto.rpc_server_legion_brawl_match_enemy();
  }
}
