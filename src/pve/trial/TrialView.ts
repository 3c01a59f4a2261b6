/*
 * Shows the level to fight next with its place in the chapter, the force it asks for, its reward
 * and the tries left. All of this comes from the record in TrialPto: the screen draws what is
 * already known, asks for a newer one and draws again when the update event arrives. A tap on the
 * challenge passes TrialPto's check before anything is sent.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { tableRow } from "@/foundation/service/tables";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { GameForcePto } from "@/generals/GameForcePto";
import { BasicPto } from "@/home/player/BasicPto";
import { TrialPto } from "./TrialPto";
import { placeInChapter, trialLevel, trialName } from "./tactics";

/** The trial of tactics: the level to fight next on its drill ground, and the tries that are left. */
export class TrialView extends BaseView {
  @BindView(SpineExtends) private hero!: SpineExtends;
  @BindView(Label) private lblLevel!: Label;
  /**
   * The children stand for the places in a chapter, in order, and each must hold nodes named
   * passed and next.
   */
  @BindView() private steps!: Node;
  @BindView(Label) private lblForce!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView(RichText) private lblTries!: RichText;
  @BindView(ResItem) private resItem!: ResItem;
  @BindView(Button) private btnChallenge!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnClose!: Button;

  override onEnable() {
    hear(this, this.refresh, EventConfig.TRIAL_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const figure = BasicPto.getPlayerSpine(BasicPto.playerInfo?.avatar ?? "");
    // Without a figure for the player's avatar nothing is loaded, and the rest of the screen still
    // works.
    if (figure) this.hero.loadSpine(`${UrlConfig.GENERAL_SPINE}/${figure}/${figure}`);
    this.resItem.setResType(misc().itemId);
    this.resItem.hidePlusBtn();
    this.keepFresh(() => TrialPto.rpc_server_trial_info());
    this.refresh();
  }

  override onClickHandler(button: Button) {
    playClick();
    // When the check refuses, it has already told the player why, and none of the branches below
    // matches this button.
    if (button === this.btnChallenge && TrialPto.checkChallengeCon()) TrialPto.rpc_server_trial_challenge(0);
    else if (button === this.btnReward) openView(ViewConfig.TRIAL_REWARD);
    else if (button === this.btnTips) showRules(TextConfig.TRIAL);
    else if (button === this.btnClose) this.closeView();
  }

  private refresh() {
    // Without a record the screen stays as it is; the update event calls this again.
    if (!TrialPto.trialInfo) return;
    const { curLevel, nextLevel, tryTimes } = TrialPto.trialInfo;
    const row = trialLevel(nextLevel);
    // The two levels are equal only when no further one follows.
    const isFinished = curLevel === nextLevel;
    // Index of the step to mark as next. At place 3 it is 2, so steps 0 and 1 are passed; when all
    // is finished at place 5 it is 5, so steps 0 to 4 are all passed.
    const next = placeInChapter(nextLevel) - (isFinished ? 0 : 1);
    this.lblLevel.text = isFinished ? "全部通关" : trialName(nextLevel);
    this.steps.children.forEach((step, i) => {
      step.find("passed")!.active = i < next;
      step.find("next")!.active = i === next;
    });
    this.lblForce.text = getNumberSimplify(row?.force ?? 0);
    // A force just equal to the one asked for counts as enough.
    this.lblForce.color = GameForcePto.total >= (row?.force ?? 0) ? onInk.gain : onInk.short;
    this.rewards.showItems(row?.reward ?? []);
    this.lblTries.text = `挑战次数：<color=${tryTimes ? onInk.gain : onInk.short}>${tryTimes}/${misc().maxTryTimes}</color>`;
    // The same two cases, ladder finished and no try left, are those for which the check before a
    // fight finds a reason.
    NodeUtils.setGray(this.btnChallenge.node, isFinished || !tryTimes);
  }
}

/**
 * Looked up at each call, so the table need not be loaded when this module is. Row 1 has to exist,
 * since callers read its fields unchecked.
 */
const misc = () => tableRow<{ itemId: number; maxTryTimes: number }>(TableConfig.INFO_PVE_TRIAL_MISC, 1)!;
