/*
 * Fits the shared settings dialog to the talents: it supplies the rule that locks amounts, the
 * values to start from, and the way back to the server.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { wholeTable } from "@/foundation/service/tables";
import { hear } from "@/foundation/view/habits";
import { type AmountLock, AutoSettingView, type Offer } from "../draws/AutoSettingView";
import { TalentPotentialPto } from "./TalentPotentialPto";
import { TalentPto } from "./TalentPto";
import { TalentSettingPto } from "./TalentSettingPto";

/** The filter of the automatic draw of talents. */
export class TalentAutoView extends AutoSettingView {
  protected readonly lock: AmountLock = {
    lockType: 2,
    levels: TalentPto.talentMisc.selectOpenCnt,
    // Read at each call, so a new grade counts at once, whereas `levels` is fixed when the view is
    // created. Without talent info the grade is 0.
    reached: () => TalentPotentialPto.warTalentInfo?.grade ?? 0,
    refusal: (needed) => `第${needed}层天赋解锁`,
  };

  override onEnable() {
    hear(this, this.showAmounts, EventConfig.TALENT_LEVEL_UPDATE);
  }

  protected offer(): Offer {
    const { qua = 0, amount = 0 } = TalentSettingPto.tSetting ?? {};
    const attributes = Object.keys(wholeTable(TableConfig.INFO_TALENT_PROPS));
    return { qua, amount, switches: TalentSettingPto.switches, wishes: [attributes, attributes] };
  }

  protected send(qua: number, amount: number, extra: string) {
    // The spread comes first, so the three edited fields win and the others keep their stored
    // values.
    TalentSettingPto.sendTalentSetting({ ...TalentSettingPto.tSetting, qua, amount, extra });
  }
}
