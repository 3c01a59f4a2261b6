import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { SeasonState } from "../LegionBattleData";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleSeasonPto } from "../LegionBattleSeasonPto";
import { LegionBattleLegionItem } from "./LegionBattleLegionItem";

/** Base of the two pages of the legion battle: both legions, turn and time, and the ways to the four dialogs. */
export abstract class LegionBattlePage extends BaseComponent {
  @BindView(LegionBattleLegionItem) private legionSelf!: LegionBattleLegionItem;
  @BindView(LegionBattleLegionItem) private legionEnemy!: LegionBattleLegionItem;
  @BindView(Label) protected lblTurn!: Label;
  @BindView(Label) protected lblStatus!: Label;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnFightInfo!: Button;
  @BindView(Button) private btnFightReport!: Button;
  @BindView(Button) protected btnFightResult!: Button;
  @BindView() private reddotResult1!: Node;

  /** The phase that runs; 0 before the server has told. */
  protected get state(): number {
    return LegionBattleSeasonPto.seasonInfo?.state ?? 0;
  }

  /** Whether a season runs: after one, its record still names the last phase. */
  protected get isRunning(): boolean {
    return this.state > 0 && (LegionBattleSeasonPto.seasonInfo?.turn ?? 0) > 0;
  }

  override onLoad() {
    followDot(this, RedDotConfig.LEGION_BATTLE_REWARD, this.reddotResult1);
  }

  override onEnable() {
    hear(this, this.initView, EventConfig.LEGION_BATTLE_LEGION_STATUS);
  }

  /** Shows the contest as it stands. */
  initView() {
    const { myLegion, enemyLegion } = LegionBattlePto;
    // Without an opponent there is no score to show, whatever the others do.
    const state = enemyLegion ? this.state : SeasonState.SignUp;
    this.legionSelf.initLegionInfo(state, myLegion);
    this.legionEnemy.initLegionInfo(state, enemyLegion);
    this.lblTurn.text = `第${LegionBattlePto.getTurnStr()}轮`;
    this.lblTurn.node.active = LegionBattlePto.getTurn() > 0;
    this.btnFightResult.node.active = LegionBattlePto.getTurn() === 2;
  }

  override onClickHandler(button: Button) {
    playClick();
    const dialog = new Map([
      [this.btnReward, ViewConfig.LEGION_BATTLE_REWARD],
      [this.btnFightInfo, ViewConfig.LEGION_BATTLE_INFO],
      [this.btnFightReport, ViewConfig.LEGION_BATTLE_REPORT],
      [this.btnFightResult, ViewConfig.LEGION_BATTLE_RESULT],
    ]).get(button);
    if (dialog) openView(dialog);
  }
}
