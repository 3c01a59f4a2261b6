import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { AtlasType } from "./AtlasType";
import { type CardHonorInfo, calls } from "./protocol";

export { AtlasType } from "./AtlasType";

/** The collection atlas: honour for what the player has collected, and the attributes that it gives. */
export class CardPto {
  private static readonly _honors = new Map<AtlasType, CardHonorInfo>();

  /** The progress of one kind, or nothing. */
  static getCardInfo(type: AtlasType): CardHonorInfo | undefined {
    return CardPto._honors.get(type);
  }

  /** Lights the dot while honour has reached a stage whose attributes are not active; only generals have one. */
  static redUpdate(type: AtlasType): void {
    const honor = CardPto._honors.get(type);
    if (type !== AtlasType.GENERAL || !honor) return;
    const isLit = stagesAt(honor.curHonor) > stagesAt(honor.lastAttrHonor);
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.ATLAS_TAG_0_UP, Number(isLit));
  }

  @s2c(calls) static rpc_client_card_honor_info(honors: CardHonorInfo[]): void {
    for (const honor of honors) {
      CardPto._honors.set(honor.type, honor);
      CardPto.redUpdate(honor.type);
    }
  }
}

/** Stages that this much honour reaches; the table's keys are their thresholds. */
function stagesAt(honor: number) {
  const stages = Object.keys(TableManager.Instance.getWholeTable(TableConfig.INFO_CARD_GENERAL) ?? {});
  return stages.filter((threshold) => Number(threshold) <= honor).length;
}
