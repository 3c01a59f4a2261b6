/*
 * Draws one stage's goal, rewards and state, and leads into its fight. The stage number is fixed
 * when the popup opens and kept in a field, from which refresh redraws everything, both at opening
 * and whenever the record of the road changes. Table rows and progress come from PvePto; the view
 * holds no progress of its own. The fight call takes no stage, so the button's visibility is what
 * ties it to the right one.
 */
import { BattleManager } from "@/battle/BattleManager";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { housePicture, landPicture } from "./houseSlots";
import { PvePto } from "./PvePto";

/** One stage from close by: what it asks, what it brings, and the way into its fight. */
export class PassChallengeView extends Popup {
  @BindView(Sprite) private imgScene!: Sprite;
  @BindView(SpriteExtends) private imgHouse!: SpriteExtends;
  @BindView(Label) private lblStage!: Label;
  @BindView(Label) private lblGoal!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView(Button) private btnFight!: Button;
  @BindView(Label) private lblWait!: Label;

  private stageId = 0;

  override onEnable() {
    hear(this, this.refresh, EventConfig.PASS_UPDATE);
  }

  /**
   * Without a stage, as when the road's battle button opens it, the default is worked out at the
   * call and gives the stage to fight next.
   */
  override initView(entry?: ViewInfo, stageId = PvePto.nowPassId) {
    super.initView(entry, stageId);
    // Must be stored before refresh, which reads the field. A later PASS_UPDATE redraws this same
    // stage, even if nowPassId has moved on.
    this.stageId = stageId;
    this.refresh();
  }

  override onClickHandler() {
    playClick();
    BattleManager.Instance.gotoPvEUnify();
  }

  private refresh() {
    const { stageId } = this;
    const stage = PvePto.getPassTable(stageId);
    if (!stage) return;
    const { cid, lid, pass_star, rewards, extraReward } = stage;
    this.bg.setTitle(PvePto.getChapterTable(cid)?.name ?? "");
    this.imgScene.picture = landPicture(cid);
    this.imgHouse.loadSpriteFrame(housePicture(lid), UrlConfig.PASS_ATLAS);
    this.lblStage.text = `第${cid}-${lid}关`;
    this.lblGoal.text = `获得${pass_star}星即可通关${extraReward ? "，并可领取章节奖励" : ""}`;
    this.rewards.showItems(rewards[pass_star]);
    // The fight is always that of the next stage, so no other may offer one.
    const isCleared = stageId <= PvePto.pvePassId;
    // On a finished road nowPassId falls back to the last cleared stage: with pvePassId 40 and no
    // stage 41 it is 40 too, and only isCleared keeps the fight hidden.
    const isNext = stageId === PvePto.nowPassId && !isCleared;
    this.btnFight.node.active = isNext;
    this.lblWait.node.active = !isNext;
    this.lblWait.text = isCleared ? "已通关" : `通关${cid}-${lid - 1}后可挑战`;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PASS_CHALLENGE: PassChallengeView;
  }
}
