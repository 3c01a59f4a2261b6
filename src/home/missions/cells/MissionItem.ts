import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { onPaper } from "@/foundation/kit/colors";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { MissionObj } from "../MissionObj";
import { MissionPto } from "../MissionPto";
import { MissionUtils } from "../MissionUtils";
import { missionRow } from "../missionRow";
import { goToMission } from "./goToMission";

/** A mission with its reward: what is to be done, how far the player is, and what can be done about it. */
export class MissionItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(RichText) private lblProgress!: RichText;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnGet!: Button;
  @BindView(Button) private btnGo!: Button;
  @BindView() private taken!: Node;
  /** Lies over the card of a mission that is over, or not yet there. */
  @BindView() private dull!: Node;
  @BindView() private later!: Node;

  /** The window that the row lies in. */
  protected readonly host: ViewInfo = ViewConfig.MISSION_VIEW;

  private mission: MissionObj | undefined;

  /** Shows a mission; one that the player does not have yet only with its reward. */
  updateData(missionId: string) {
    const mission = MissionPto.getMissionObj(missionId);
    const row = missionRow(missionId);
    const canGet = mission?.canGet() ?? false;
    const isCompleted = mission?.isCompleted ?? false;
    this.mission = mission;
    this.lblName.text = MissionUtils.getMissionDesc(missionId);
    this.rewards.show(row?.reward ?? {}, isCompleted);
    this.lblProgress.text = mission ? progressOf(mission) : "";
    this.btnGet.node.active = canGet;
    this.btnGo.node.active = mission !== undefined && !canGet && !isCompleted && row?.jumpId !== undefined;
    this.taken.active = isCompleted;
    this.later.active = !mission;
    this.dull.active = isCompleted || !mission;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (!this.mission) return;
    if (button === this.btnGet) MissionPto.sendMissionComplete([this.mission]);
    else goToMission(this.mission, this.host);
  }
}

/** 3/10, the first number red until the goal is reached. */
function progressOf(mission: MissionObj) {
  const color = mission.isCanReceive ? onPaper.gain : onPaper.short;
  const [done, all] = [mission.getShowProgress(), mission.getShowValue()].map((one) =>
    getNumberSimplify(one),
  );
  const words = `<color=${color}>${done}</color>/${all}`;
  // 204.8万/204.8万 would leave the card.
  return done.length + all.length > 10 ? `<size=22>${words}</size>` : words;
}
