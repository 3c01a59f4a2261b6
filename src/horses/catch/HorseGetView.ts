/*
 * Works through a queue of hids and shows the horse at its head. The first ones come with
 * initView; while the view is open, HorseCatchPto.present sends more by event, and both ways end
 * in add. Each touch on the background drops the head and shows the next. Only hids are kept, and
 * the record is looked up at each drawing, so it is the current one.
 */
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { follow, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { showAttributes } from "../cells/HorseAttr";
import { HorseFigure } from "../cells/HorseFigure";
import { showSkills } from "../cells/HorseSkillItem";
import { showName } from "../cells/showName";
import { HorsePto } from "../HorsePto";
import { ON_INK, titledSkillText } from "../skills";

/** Shows the horses that the player has just got, one at a time; the touch after the last one closes it. */
export class HorseGetView extends BaseView {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(HorseFigure) private iconHorse!: HorseFigure;
  @BindView(Label) private lblName!: Label;
  @BindView(CellRack) private listAttr!: CellRack;
  @BindView(CellRack) private listSkill!: CellRack;
  @BindView(RichText) private lblDesc!: RichText;

  /** The horse shown, and those that wait. */
  private hids: string[] = [];

  override onLoad() {
    super.onLoad();
    // The background's close callback leads to next, so a touch moves the queue on and closes the
    // view only when nothing is left.
    this.bg.setCloseCallBack(this.next, this);
  }

  override onEnable() {
    hear(this, this.add, EventConfig.HORSE_CATCH_SUCCESS);
    follow(this, this.showFirst, EventConfig.HORSE_UPDATE_INFO, EventConfig.GAME_RECONNECT);
  }

  override initView(entry: ViewInfo, hids: string[]) {
    super.initView(entry, hids);
    // Horses that come while the layout loads each open it.
    this.add(hids);
  }

  private add(hids: string[]) {
    // The Set drops repeated hids and keeps the order of first arrival: a, b with b, c added
    // becomes a, b, c. The head stays, so the horse being looked at does not change.
    this.hids = [...new Set([...this.hids, ...hids])];
    this.showFirst();
  }

  private next() {
    // The head is the horse on show, so it goes first; what remains decides between closing and
    // the next one.
    this.hids.shift();
    if (!this.hids.length) {
      this.closeView();
      return;
    }
    engine.touches.ground.change(this.node.worldBox);
    this.showFirst();
  }

  private showFirst() {
    const horse = HorsePto.getHorseItem(this.hids[0]);
    // The hid may arrive before the horse's record. The view then leaves its contents alone, and
    // HORSE_UPDATE_INFO or a reconnect runs this again.
    if (!horse) return;
    this.iconHorse.showHorse(horse.tmpId);
    showName(this.lblName, horse.tmpId);
    showAttributes(this.listAttr, horse);
    showSkills(this.listSkill, horse.passiveSkills);
    this.lblDesc.text = titledSkillText(horse, ON_INK);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_GET: HorseGetView;
  }
}
