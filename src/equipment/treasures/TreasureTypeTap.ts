import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { getTapFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";

/** The cabinet's tab of a fight type, with a dot while one of its treasures can be composed or raised. */
export class TreasureTypeTap extends FightTypeTapItem {
  /** Shows this fight type. */
  updateData({ type }: { type: number }) {
    this.updateDate(getTapFightByType(type), UrlConfig.GENERAL_ATLAS, this.node.width);
    this.bindRed(`${RedDotConfig.TREASURE_MAIN}|${type}`);
  }
}
