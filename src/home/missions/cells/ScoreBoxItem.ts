/*
 * Draws one chest of the activity bar from a ScoreBox and turns a touch on it into a claim or a
 * preview. updateData has to run before a touch can be answered, because it stores the kind and
 * the box that onClickHandler and claim read. A claim only sends the request; the chest keeps its
 * look until updateData is called again with a new state.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { Mission_Type } from "../MissionConst";
import { MissionPto } from "../MissionPto";
import { BoxState, type ScoreBox } from "../scoreBoxes";

const CHESTS = {
  [BoxState.CLOSED]: "common/atlas/icon/icon_chest",
  [BoxState.READY]: "common/atlas/icon/icon_chest_gold",
  [BoxState.TAKEN]: "common/atlas/icon/icon_chest_coins_iron",
};

/** A box on the activity bar: a touch takes what is in it, or shows it as long as the score is too low. */
export class ScoreBoxItem extends BaseComponent {
  @BindView(Button) private btnScore!: Button;
  @BindView(SpriteExtends) private chest!: SpriteExtends;
  @BindView(Label) private lblScore!: Label;
  @BindView() private glow!: Node;
  @BindView() private red!: Node;

  private kind!: Mission_Type;
  private box!: ScoreBox;

  updateData(kind: Mission_Type, box: ScoreBox) {
    this.kind = kind;
    this.box = box;
    this.chest.loadSpriteFrame(CHESTS[box.state]);
    this.lblScore.text = String(box.score);
    // Glow and red dot are set on each call, not just switched on, so they go out when the box
    // turns from READY to TAKEN.
    this.glow.active = box.state === BoxState.READY;
    this.red.active = box.state === BoxState.READY;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnScore) return;
    playClick();
    const { box } = this;
    // A box that has been taken opens the preview too, just as one whose score is not reached.
    if (box.state === BoxState.READY) this.claim(box.score);
    else openView(ViewConfig.MISSION_PRE_VIEW, box);
  }

  /** Asks for the reward of this score. */
  protected claim(score: number) {
    MissionPto.rpc_server_mission_active_reward(this.kind, score);
  }
}
