import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { isRedDot } from "@/foundation/service/light";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { HorseRender } from "../cells/HorseRender";
import { HorseFormationPto } from "../HorseFormationPto";
import { slotPath } from "../horseDots";
import type { HorseRecord } from "../protocol";
import type { HorseBagCell } from "../stable/bagRules";
import { HorseSlotItem } from "../stable/HorseSlotItem";

const LEAVES = ["apply", "lvup", "fusion"] as const;
const KEY = "HorseStrengthHorseItem";

/** A slot of the bag on the strengthen page. */
export class HorseStrengthHorseItem extends HorseSlotItem {
  @BindView(HorseRender) private horseItem!: HorseRender;
  @BindView(SpriteExtends) private imgTag!: SpriteExtends;

  private horse: HorseRecord | undefined;
  /** The page's slot. */
  private fightType = 0;

  /** Shows the slot while the page shows this horse and this slot of the formation. */
  updateData(cell: HorseBagCell, shownHid: string, fightType: number) {
    const { horse } = cell;
    for (const leaf of LEAVES) this.deleteCb(slotPath(this.fightType, leaf), KEY);
    this.horse = horse;
    this.fightType = fightType;
    this.showVacancy(cell);
    this.horseItem.node.active = horse !== undefined;
    const isShown = horse?.hid === shownHid;
    const isRidden = HorseFormationPto.formationMap.has(horse?.hid ?? "");
    const tag = isShown ? "img_horse_mark02" : isRidden ? "img_horse_mark01" : "";
    this.imgTag.loadSpriteFrame(tag, UrlConfig.HORSE_ATLAS);
    if (!horse) return;
    this.horseItem.updateData(horse);
    this.horseItem.updateSel(isShown);
    for (const leaf of LEAVES) this.setRedCb(slotPath(fightType, leaf), KEY, this.updateRed);
  }

  /** Red is the slot's own horse when it can grow, and any horse that could fill the empty slot. */
  updateRed() {
    const { horse, fightType } = this;
    if (!horse) return;
    const [apply, lvup, fusion] = LEAVES.map((leaf) => isRedDot(slotPath(fightType, leaf)));
    const isOwn = HorseFormationPto.formationMap.get(horse.hid) === fightType;
    this.horseItem.updateRed(
      isOwn ? lvup || fusion : apply && !HorseFormationPto.formationTmpIdMap.has(horse.tmpId),
    );
  }
}
