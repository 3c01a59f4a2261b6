/*
 * Draws one general of a team as a tablet and keeps the player's own tablets in step with the
 * team, its force and the red dots. `updateData` stores `gid`, `fightType` and `isOwn`, and the
 * later handlers work from these three. A change of team or gain of force leaves a tablet with
 * `isOwn` false as it is; that kind carries a name plate and its button is not interactable.
 */
import { Button } from "@/engine/components/Button";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { getMainFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, openView, playClick, playEffect, saysLocked, showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { ForceChange } from "../GameForcePto";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import { GeneralTap } from "../GeneralTap";
import type { GeneralRecord } from "../protocol";
import { GeneralNameItem } from "./GeneralNameItem";

/** Whatever in the generals' screens asks for the player, besides the general's own dot. */
const COMMON_DOTS = [RedDotConfig.GENERAL_BAG, RedDotConfig.GENERAL_COLLECT, RedDotConfig.ATLAS];

/** The tablet of a general in a team: the bust before its quality. The player's own ones open the generals' screen. */
export class GeneralItem extends ListItem {
  @BindView(Button) private btnCard!: Button;
  @BindView(SpriteExtends) private tablet!: SpriteExtends;
  @BindView(SpriteExtends) private bust!: SpriteExtends;
  @BindView(SpriteExtends) private typeFight!: SpriteExtends;
  @BindView() private empty!: Node;
  @BindView() private red!: Node;
  /** Name and stars, on the cards of other players. */
  @BindView(GeneralNameItem) private plate!: GeneralNameItem;
  @BindView(ClipAnimation) private levelUp!: ClipAnimation;
  @BindView(Label) private lblGain!: Label;

  private gid = "";
  /**
   * Counts from 1, so the team and force lists are read at `fightType - 1`. The 0 that stands
   * before the first `updateData` reads index -1, which finds nothing, so an early event changes
   * nothing.
   */
  private fightType = 0;
  private isOwn = true;

  /** Shows the general in this place of a team, or the free place. */
  updateData(general: GeneralRecord | undefined, fightType: number, isOwn = true) {
    const { gid = "", gTmpId = 0 } = general ?? {};
    this.gid = gid;
    // Has to be stored before the red dots are bound further down, because `dots` builds its first
    // path from it.
    this.fightType = fightType;
    this.isOwn = isOwn;
    this.typeFight.loadSpriteFrame(getMainFightByType(fightType), UrlConfig.ARRAY_ATLAS);
    const quality = GeneralTables.getGenTable(gTmpId)?.quality ?? 1;
    this.tablet.picture = `${KIT}/tablet_${quality}`;
    // For a free place `gid` is "", so `card` is falsy and the bust gets no path to load.
    const card = gid && GeneralTables.getGenResTable(gTmpId)?.card;
    this.bust.loadSpriteFrame(card && `char/bust/${card}`);
    this.empty.active = !gid;
    this.btnCard.interactable = isOwn && gid !== "";
    this.plate.node.active = !isOwn;
    // The `false` keeps the plate from replacing this general with one of the player's own when
    // the team changes.
    if (!isOwn) this.plate.updateData(general, fightType, false);
    this.red.active = false;
    if (isOwn) for (const path of this.dots) this.setRedCb(path, "card", this.generalRedUpdate);
  }

  /** Shows the red mark while something asks for the player. */
  generalRedUpdate() {
    // Passes all four paths whichever of them called back, so the mark is worked out from the
    // whole set and not from the last change.
    showDot(this.red, ...this.dots);
  }

  override onEnable() {
    hear(this, this.onTeamChange, EventConfig.GENERAL_UPDATE);
    hear(this, this.onForceUp, EventConfig.GEN_FORCE_UP);
    // A gain that was still rising when the tablet was disabled must not stand there when it comes
    // back.
    this.levelUp.node.active = false;
    // The team may have changed while another screen covered this one.
    this.onTeamChange();
  }

  override onClickHandler() {
    playClick();
    if (!saysLocked(UnLockConfig.WJ))
      openView(ViewConfig.GENERAL, { selectType: GeneralTap.Team, fightType: this.fightType });
  }

  private get dots() {
    return [`${RedDotConfig.GENERAL_TEAM}|${this.fightType}`, ...COMMON_DOTS];
  }

  private onForceUp(changes: ForceChange[]) {
    // A `fightType` of 2 reads `changes[1]`; a missing entry counts as 0 and, like a loss of
    // force, shows no animation.
    const { deltaForce = 0 } = changes[this.fightType - 1] ?? {};
    if (!this.isOwn || deltaForce <= 0) return;
    const { node } = this.levelUp;
    this.lblGain.text = `+${getNumberSimplify(deltaForce)}`;
    node.active = true;
    this.levelUp.play(() => {
      node.active = false;
    });
    playEffect("tx_ui_wj_shengji", this.btnCard.node);
  }

  private onTeamChange() {
    const general = GeneralPto.teamGenerals[this.fightType - 1];
    // The same `gid` is skipped, so an update that leaves this place alone does not load the
    // pictures again.
    if (this.isOwn && general && general.gid !== this.gid) this.updateData(general, this.fightType);
  }
}
