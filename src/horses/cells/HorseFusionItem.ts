import { Button } from "@/engine/components/Button";
import { playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { HorsePassiveSkill, HorseRecord } from "../protocol";
import { skillPlaces } from "../skills";
import { HorseStablePto } from "../stable/HorseStablePto";
import { HorseSkillItem } from "./HorseSkillItem";

/** A passive skill with the padlock that keeps it through fusions. */
export class HorseFusionItem extends ListItem {
  @BindView(HorseSkillItem) private skillItem!: HorseSkillItem;
  @BindView(Button) private lock!: Button;
  @BindView(Button) private unlock!: Button;

  private hid = "";
  private skillId = "";

  /** Shows a skill or an empty place; without a horse's hid it has no padlock. */
  updateData(hid: string, skill: HorsePassiveSkill | undefined, locks: string[], fontSize = 26) {
    const id = skill?.id ?? "";
    const isLocked = locks.includes(id);
    this.hid = hid;
    this.skillId = id;
    this.skillItem.updateData(skill, fontSize);
    this.lock.node.active = !!hid && !!id && isLocked;
    this.unlock.node.active = !!hid && !!id && !isLocked;
  }

  override onClickHandler() {
    playClick();
    const locks = HorseStablePto.wantedLocks(this.hid);
    const isLocked = locks.includes(this.skillId);
    // A padlock that has still to turn is tapped again out of impatience.
    if (isLocked !== this.lock.node.active) return;
    const others = locks.filter((id) => id !== this.skillId);
    HorseStablePto.lockSkills(this.hid, isLocked ? others : [...locks, this.skillId]);
  }
}

/** Fills a rack of such cells with all places of a horse's passive skills. */
export function showLockableSkills(rack: CellRack, horse: HorseRecord, canLock: boolean): void {
  rack.show(
    known(skillPlaces(horse.passiveSkills), (skill, place) => skill?.id ?? place),
    (cell, skill) =>
      cell.getComponent(HorseFusionItem)?.updateData(canLock ? horse.hid : "", skill, horse.lockSkills, 30),
  );
}
