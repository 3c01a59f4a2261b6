/*
 * Fills one list cell with either a building or a kind of soldiers. Both entry points share `show`
 * for quality, name, level and bonus, and `block` for the lock state, and differ in the picture,
 * the mark of use and the source of the red dot. The cell keeps neither row nor record, so new
 * data means calling the entry point again.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getMilitaryQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BuildingPto } from "../BuildingPto";
import { bonusAt } from "../bonuses";
import { MilitaryPicture } from "../cells/MilitaryPicture";
import { buildingLockText, UnlockState } from "../MilitaryConst";
import type { BuildingRecord, SoldierRecord } from "../protocol";
import type { Bonuses, BuildingRow, ByLevel, SoldierRow } from "../rows";
import { SoldierNews } from "../SoldierNews";
import { SoldierPto } from "../SoldierPto";
import { unlockGoalOf, unlockTexts } from "../soldierUnlock";

/** The cell of a building or of a kind of soldiers. */
export class MilitaryItem extends ListItem {
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(MilitaryPicture) private picture!: MilitaryPicture;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblProp!: Label;
  @BindView() private imgUse!: Node;
  @BindView() private nodeBlock!: Node;
  @BindView(Label) private lblCond!: Label;
  @BindView() private imgCanUnlock!: Node;
  @BindView() private red!: Node;

  /** Shows a building. */
  setBuildItem(row: BuildingRow, record: BuildingRecord) {
    this.show(row, record.grade, row.cmderProps);
    this.picture.showBuilding(record.tmpId, record.grade);
    // Buildings are never marked as in use, so a mark left by a kind of soldiers shown here before
    // is removed.
    this.imgUse.active = false;
    // A building is either locked or unlocked; it has no `Ready` state in between.
    this.block(
      BuildingPto.isUnlocked(record) ? UnlockState.Unlocked : UnlockState.Locked,
      buildingLockText(row.openCond),
    );
    this.red.active = BuildingPto.checkBuildingRed(row, record);
  }

  /** Shows a kind of soldiers. */
  setSoldierItem(row: SoldierRow, record: SoldierRecord) {
    const goal = unlockGoalOf(row);
    // First, since this look may find the kind ready for unlocking.
    this.updateSoldierRed(record);
    this.show(row, record.grade, row.buff);
    this.picture.showSoldier(row);
    this.imgUse.active = record.sid === SoldierPto.chooseSid;
    // A kind without an unlock goal is drawn as unlocked, whatever state its record holds.
    this.block(goal ? record.unlockState : UnlockState.Unlocked, goal ? unlockTexts(goal).brief : "");
  }

  /** Shows whether the player can do something with this kind. */
  updateSoldierRed(record: SoldierRecord) {
    this.red.active = SoldierNews.isSoldierItemRed(record);
  }

  private show(
    { name, quality }: BuildingRow | SoldierRow,
    grade: number,
    bonuses: ByLevel<Bonuses> | undefined,
  ) {
    // Without a bonus at this level the label reads "无".
    const bonus = bonusAt(grade, bonuses);
    this.imgQuality.loadSpriteFrame(getMilitaryQuaBg(quality), UrlConfig.MILITARY);
    this.lblName.text = name;
    this.lblLv.text = `等级${grade}`;
    this.lblProp.text = bonus ? `${bonus.name} ${bonus.value}` : "无";
  }

  /**
   * `Locked` shows the block with its condition, `Ready` shows the block with the mark for
   * unlocking instead, and `Unlocked` shows only the level. The text is broken after the first
   * matching word alone: "中军大营5级解锁" becomes "中军大营" and, on the next line, "5级解锁".
   */
  private block(state: UnlockState, condition: string) {
    this.nodeBlock.active = state !== UnlockState.Unlocked;
    // The level and the block exclude each other, so the level that `show` wrote stays hidden
    // until the thing is unlocked.
    this.lblLv.node.active = !this.nodeBlock.active;
    this.imgCanUnlock.active = state === UnlockState.Ready;
    this.lblCond.node.active = state === UnlockState.Locked;
    // The line breaks before the goal, never within it.
    this.lblCond.text = condition.replace(/达到|通过|胜利|大营/, "$&\n");
  }
}
