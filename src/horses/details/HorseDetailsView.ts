/*
 * Shows one horse of the bag on the sheet that the base class draws, and adds either its rider or
 * a button to release it. Opening the screen and the followed events both lead to show, which
 * looks up the formation slot anew, so rider and button follow the current state. The events pass
 * through redraw, which closes the screen once the horse has left the bag.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getAtlasGenBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralPto } from "@/generals/GeneralPto";
import { GeneralTables } from "@/generals/GeneralTables";
import { askFirst } from "@/startup/rpc/askFirst";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePto } from "../HorsePto";
import { HorsePatrolPto } from "../patrol/HorsePatrolPto";
import type { HorseRecord } from "../protocol";
import { farewell } from "../stable/bagRules";
import { HorseStablePto } from "../stable/HorseStablePto";
import { HorseSheetView } from "./HorseSheetView";

/** One horse of the bag, with its rider or the way to release it. */
export class HorseDetailsView extends HorseSheetView {
  @BindView() private nodeRider!: Node;
  @BindView(Label) private lblGen!: Label;
  @BindView(SpriteExtends) private quaBg!: SpriteExtends;
  @BindView(SpriteExtends) private generalImg!: SpriteExtends;
  @BindView(Button) private btnBreak!: Button;

  /**
   * The base class reads this in draw, where it makes the skill cells receive the horse's hid and
   * thus show padlocks.
   */
  protected override readonly canLock = true;

  override onEnable() {
    follow(
      this,
      this.redraw,
      EventConfig.HORSE_UPDATE_INFO,
      EventConfig.HORSE_DELETE_BACK,
      EventConfig.HORSE_LOCK_SKILL_BACK,
      EventConfig.HORSE_APPLY_UPDATE,
      EventConfig.GENERAL_UPDATE,
      // The padlocks may have turned without a word.
      EventConfig.GAME_RECONNECT,
    );
  }

  override initView(entry: ViewInfo, { horseItem }: { horseItem: HorseRecord }) {
    super.initView(entry, horseItem);
    // The bag's record comes first, because the one handed over may be older; that one serves only
    // when the bag has no horse with this hid.
    this.show(HorsePto.getHorseItem(horseItem.hid) ?? horseItem);
  }

  override onClickHandler(button: Button) {
    // The base handler plays the click and serves the two tip buttons, so it has to run for them
    // to work.
    super.onClickHandler(button);
    if (button === this.btnBreak) this.release();
  }

  private show(horse: HorseRecord) {
    const slot = HorseFormationPto.formationMap.get(horse.hid);
    this.draw(horse);
    // Slots count from 1 and the generals' array from 0: slot 3 hides the button and reads
    // teamGenerals[2]. A horse without a slot can be released and shows no rider's gid.
    this.btnBreak.node.active = !slot;
    this.showRider(slot ? GeneralPto.teamGenerals[slot - 1]?.gid : "");
  }

  private showRider(gid = "") {
    const gTmpId = GeneralPto.getGeneralInfoById(gid)?.gTmpId ?? 0;
    const general = GeneralTables.getGenTable(gTmpId);
    this.nodeRider.active = general !== undefined;
    if (!general) return;
    this.lblGen.text = general.name;
    this.quaBg.loadSpriteFrame(getAtlasGenBg(general.quality), UrlConfig.QUALITY_ATLAS);
    this.generalImg.loadSpriteFrame(GeneralTables.getGenResTable(gTmpId)?.head, UrlConfig.GENERAL_HEAD_ATLAS);
  }

  private redraw() {
    const horse = HorsePto.getHorseItem(this.horse?.hid ?? "");
    if (horse) this.show(horse);
    else this.closeView();
  }

  private release() {
    // The horse is taken once, so the hid that is sent stays the one the question was about, even
    // if a redraw replaces the record meanwhile.
    const { horse } = this;
    if (!horse || !HorsePatrolPto.hookInfo) return;
    const text = farewell([horse], "坐骑正在巡视中，是否继续放生");
    const sureFun = () => {
      const isSent = HorseStablePto.rpc_server_horse_break([horse.hid]);
      closeWhenDone(this, isSent);
      return !isSent;
    };
    askFirst({ text, sureFun }, HorseStablePto.rpc_server_horse_break, [horse.hid]);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_DETAILS: HorseDetailsView;
  }
}
