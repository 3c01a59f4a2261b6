import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/RankPto";

/** The ladder of the duels, and the ways to fight, to the reports and to the rewards. */
export class ManeuverView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;
  @BindView(Button) private btnChallenge!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnReport!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private fightRed!: Node;
  @BindView() private logRed!: Node;

  override onLoad() {
    super.onLoad();
    for (const [path, mark] of [
      [RedDotConfig.MANEUVER_FIGHT, this.fightRed],
      [RedDotConfig.MANEUVER_LOG, this.logRed],
    ] as const)
      this.setRedCb(path, "ManeuverView", () => {
        mark.active = RedDotManager.Instance.isRedDot(path);
      });
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.UPDATE_RANK_INFO, this.showBoard, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(Rank_Type.MANEUVER));
    this.showBoard(Rank_Type.MANEUVER);
  }

  override onClickHandler(button: Button) {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    if (button === this.btnChallenge) ViewManager.Instance.showView(ViewConfig.MANEUVER_CHALLENGE);
    else if (button === this.btnReward) ViewManager.Instance.showView(ViewConfig.MANEUVER_REWARD);
    else if (button === this.btnReport) ViewManager.Instance.showView(ViewConfig.MANEUVER_REPORT);
    else if (button === this.btnTips)
      ViewManager.Instance.showView(ViewConfig.TIPS_TEXT_VIEW, TextConfig.MANEUVER);
  }

  private showBoard(type: Rank_Type) {
    const rank = type === Rank_Type.MANEUVER && RankPto.getRank(type);
    if (rank) this.board.show(rank, type);
  }
}
