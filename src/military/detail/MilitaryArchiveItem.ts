/*
 * Shows the reward of one level as a row and asks the server for it on a click. `updateData`
 * stores whose reward it is, which the click needs later, and `showStatus` sets the look. The
 * click itself leaves the look alone; that changes through `onRewadGot` or the next `updateData`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import type { Rewards } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BuildingPto } from "../BuildingPto";
import { MilitaryPicture } from "../cells/MilitaryPicture";
import { ArchiveStatus, MilitaryShowType } from "../MilitaryConst";
import { SoldierPto } from "../SoldierPto";
import { levelsOf } from "./levels";

/** The reward of one level, beside the building as it looks by then. */
export class MilitaryArchiveItem extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(MilitaryPicture) private picture!: MilitaryPicture;
  @BindView(Label) private lblName!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnGet!: Button;
  @BindView() private nodeLock!: Node;
  @BindView() private imgGot!: Node;

  /**
   * Rows are filled again for other levels, so these four fields must be replaced together in
   * `updateData`; a click sends the type, id and grade found here.
   */
  private type = MilitaryShowType.Building;
  private id = 0;
  private grade = 0;
  private rewardItems: Rewards = {};

  /** Shows the reward of a level of a building or a kind of soldiers. */
  updateData(type: MilitaryShowType, id: number, level: number, reward: Rewards, status: ArchiveStatus) {
    // False for a building, which sends the picture down the other branch. A soldier's picture
    // does not depend on the level, a building's does.
    const kind = type === MilitaryShowType.Soldier && SoldierPto.getSoldierTable(id);
    this.type = type;
    this.id = id;
    this.grade = level;
    this.rewardItems = reward;
    if (kind) this.picture.showSoldier(kind);
    else this.picture.showBuilding(id, level);
    this.lblName.text = `${levelsOf(type, id).name}${level}级`;
    // Must follow the assignment of `rewardItems`, which `showStatus` reads.
    this.showStatus(status);
  }

  /** The server has given the reward. */
  onRewadGot() {
    this.showStatus(ArchiveStatus.Got);
  }

  /** Asks for the reward. */
  clickGotRewad() {
    playClick();
    if (this.type === MilitaryShowType.Soldier)
      SoldierPto.rpc_server_soldier_level_reward_do(this.id, this.grade);
    else BuildingPto.rpc_server_building_get_achievement_reward(this.id, this.grade);
  }

  /**
   * No need to ask which button it was: `btnGet` is the sole one bound here, and `showStatus`
   * activates it just for `UnLock`.
   */
  override onClickHandler() {
    this.clickGotRewad();
  }

  private showStatus(status: ArchiveStatus) {
    const isGot = status === ArchiveStatus.Got;
    this.card.picture = `${KIT}/${isGot ? "card_dull" : "card"}`;
    this.rewards.show(this.rewardItems, isGot);
    // At most one of button, lock and mark is on, since they test the same status against
    // different values.
    this.btnGet.node.active = status === ArchiveStatus.UnLock;
    this.nodeLock.active = status === ArchiveStatus.Lock;
    this.imgGot.active = isGot;
  }
}
