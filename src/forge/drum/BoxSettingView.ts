/*
 * Lets the player choose what automatic forging keeps and how it runs. AutoSettingView handles the
 * form; this class hands it the stored setting through offer and gets the choices back through
 * send. Grade and month card can change while the view is open, so both are heard and redrawn.
 */
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { hear, openView, saysLocked } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { type AmountLock, AutoSettingView, type Offer } from "../draws/AutoSettingView";
import type { SwitchKey } from "../draws/Switches";
import { ForgeSettingPto } from "./ForgeSettingPto";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";

/** The month card's page among the cards. */
const MONTH = 1;

/** The filter and the switches of automatic forging. */
export class BoxSettingView extends AutoSettingView {
  @BindView(Toggle) private btnSpeedTick!: Toggle;
  @BindView() private speedLabel!: Node;
  @BindView(Toggle) private btnCount!: Toggle;

  protected readonly lock: AmountLock = {
    lockType: 1,
    levels: ForgeUpgradesPto.boxOtherTabel.selectOpenCnt,
    // Read at each call, unlike the levels above, so that showAmounts finds the new grade after
    // BOX_LV_UPDATE.
    reached: () => ForgeUpgradesPto.boxGrade?.grade ?? 0,
    refusal: (needed) => `锻造台达到Lv.${needed}解锁`,
  };

  protected override get singles(): [SwitchKey, Toggle][] {
    // ForgeCycle asks for the same keys: js doubles the speed of the drum's play, and tzj stops
    // automatic forging once the challenge tickets are full.
    return [...super.singles, ["js", this.btnSpeedTick], ["tzj", this.btnCount]];
  }

  override onLoad() {
    super.onLoad();
    this.btnSpeedTick.change.on(() => this.onSpeed());
  }

  override onEnable() {
    hear(this, this.showCard, EventConfig.MONTH_CARD_UPDATE);
    hear(this, this.showAmounts, EventConfig.BOX_LV_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showCard();
  }

  protected offer(): Offer {
    const { qua = 0, openAmount = 0 } = ForgeSettingPto.boxSetting ?? {};
    const rows = wholeTable<{ slotIndex: number }>(TableConfig.INFO_MA_SKILL);
    // Skills with slotIndex 1 make up the first group of wishes, all others the second.
    const skills = (areFirst: boolean) =>
      Object.keys(rows).filter((key) => (rows[key].slotIndex === 1) === areFirst);
    return {
      qua,
      amount: openAmount,
      switches: ForgeSettingPto.switches,
      wishes: [skills(true), skills(false)],
    };
  }

  protected send(qua: number, openAmount: number, extra: string) {
    // The spread keeps the setting's other fields. The order matters: the three new values must
    // come last to replace the stored ones.
    ForgeSettingPto.sendBoxSetting({ ...ForgeSettingPto.boxSetting, qua, openAmount, extra });
  }

  /** The double speed comes with the month card. */
  private showCard() {
    this.speedLabel.active = !YuekaPto.isOpenMonth;
    // This can only take a tick away. A card that becomes active does not set one.
    this.btnSpeedTick.checked &&= YuekaPto.isOpenMonth;
  }

  private onSpeed() {
    if (YuekaPto.isOpenMonth) return;
    // Takes the tick back first; then the card's page opens, unless its feature is still locked.
    this.showCard();
    if (!saysLocked(UnLockConfig.YK)) openView(ViewConfig.MONTH_CARD, MONTH);
  }
}
