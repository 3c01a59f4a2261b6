/*
 * Fills the detail page of one building, with its values, bonus, facts and either a lock or the
 * upgrade control. `draw` first shows the current values alone and then, if the building can still
 * grow, asks for a preview; `onPreview` adds the next level's values when they arrive. A change of
 * items refreshes the upgrade control alone.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BuildingPto } from "../BuildingPto";
import { combatValues } from "../bonuses";
import { MilitaryPicture } from "../cells/MilitaryPicture";
import { UpgradeControl } from "../cells/UpgradeControl";
import { DefensePto } from "../editor/DefensePto";
import { buildingLockText, WALL_ID } from "../MilitaryConst";
import { countPlaced } from "../placeCounts";
import type { BuildingRow } from "../rows";
import { MilitaryPage } from "./MilitaryPage";

// Words for the columns that tell how a tower fights.
const ATTACK_TYPES = ["单个目标", "群体目标"];
/**
 * The row's `attackTarget` is the index here: 0 reads "任何" and 2 reads "潜行目标". The order must
 * therefore match the codes in the table.
 */
const ATTACK_TARGETS = ["任何", "地面目标", "潜行目标"];
/**
 * Indexed by `attackHabbit` in the same way, so 1 reads "武将".
 */
const ATTACK_HABITS = ["任何", "武将", "士兵"];

/** What a wall has instead of anything about attacking. */
const NONE = "-";

/** The page of the wall or of a tower. */
export class BuildingPage extends MilitaryPage {
  @BindView(MilitaryPicture) private picture!: MilitaryPicture;
  @BindView(UpgradeControl) private upgrade!: UpgradeControl;

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.BUILDING_PROP_PREVIEW, this.onPreview, this);
    // Bound to `showUpgrade` and not to `draw`, which would set the previewed values back and
    // request them again.
    events.on(EventConfig.ITEM_UPDATE, this.showUpgrade, this);
    const { BUILDING_INFO_UPDATE, DEFENSE_FORAMT_DATA_UPDATE, PLAYER_GRADE_UP, GAME_RECONNECT } = EventConfig;
    follow(
      this,
      this.draw,
      BUILDING_INFO_UPDATE,
      DEFENSE_FORAMT_DATA_UPDATE,
      PLAYER_GRADE_UP,
      GAME_RECONNECT,
    );
  }

  protected draw() {
    const [row, record] = [BuildingPto.getTable(this.id), BuildingPto.recordOrLocked(this.id)];
    if (!row) return;
    const { grade } = record;
    const isUnlocked = BuildingPto.isUnlocked(record);
    // Decides both whether a next bonus is shown and whether a preview is requested. A locked
    // building, or one at `maxLV`, gets its own grade as the next one.
    const grows = isUnlocked && grade < row.maxLV;
    this.lblLv.text = `等级：${grade}`;
    this.lblDesc.text = row.desc;
    this.picture.showBuilding(this.id, grade);
    this.showValues(record.extra);
    this.showBonus(row.cmderProps, grade, grows ? grade + 1 : grade);
    this.showFactsOf(row);
    // With the base camp at level 3 and a condition of 5, the progress reads "(3/5)".
    const lock = {
      caption: buildingLockText(row.openCond),
      progress: `(${BuildingPto.baseCampLv}/${row.openCond})`,
    };
    this.showLock(isUnlocked ? undefined : lock);
    this.showUpgrade();
    if (grows) BuildingPto.rpc_server_building_preview_next_prop(this.id);
  }

  /**
   * Without a second argument the next values equal the current ones. For hp 500 now and 550 in
   * the preview, `draw` passes 500 and 500, and `onPreview` later passes 500 and 550.
   */
  private showValues(extra: string, nextExtra = extra) {
    const [now, next] = [combatValues(extra), combatValues(nextExtra)];
    this.showValue(this.hp, now.hp, next.hp);
    if (this.id === WALL_ID) this.attack.show(NONE);
    else this.showValue(this.attack, now.attack, next.attack);
  }

  private showFactsOf({ maxAmount, attackRange, attackType, attackTarget, attackHabbit }: BuildingRow) {
    const isWall = this.id === WALL_ID;
    const { walls, byTemplate } = countPlaced(DefensePto.getDefenseData());
    // A wall, or a row without the code, gets the dash. Code 0 is a real entry, which is why the
    // test is for undefined.
    const word = (words: string[], code?: number) => (isWall || code === undefined ? NONE : words[code]);
    this.showFacts(
      [
        "已设置",
        isWall ? `${walls}/${BuildingPto.allowance.walls}` : `${byTemplate[this.id] ?? 0}/${maxAmount}`,
      ],
      ["攻击范围", isWall ? NONE : (attackRange ?? NONE)],
      ["攻击类型", word(ATTACK_TYPES, attackType)],
      ["攻击目标", word(ATTACK_TARGETS, attackTarget)],
      ["攻击偏好", word(ATTACK_HABITS, attackHabbit)],
    );
  }

  /**
   * Fetches row and record itself, as it also runs as an event handler. For a locked building it
   * does nothing.
   */
  private showUpgrade() {
    const [row, record] = [BuildingPto.getTable(this.id), BuildingPto.recordOrLocked(this.id)];
    if (row && BuildingPto.isUnlocked(record)) this.upgrade.show(row, record);
  }

  private onPreview(tmpId: number, nextExtra: string) {
    const record = BuildingPto.getBuildingById(tmpId);
    // The player may have turned to another building since the request, so a preview for a
    // different id is dropped.
    if (record && tmpId === this.id) this.showValues(record.extra, nextExtra);
  }
}
