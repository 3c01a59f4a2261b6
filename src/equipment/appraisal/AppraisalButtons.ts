/*
 * Shows the prices of one and of five appraisals and sends the chosen one to the server once the
 * player has the items for it. The tick lives in the device's store, not in the component: a
 * change is stored and then announced, and each enabled set of these buttons reads it back. That
 * keeps the page and the result in agreement.
 */
import { Button } from "@/engine/components/Button";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { FastBuyConfig } from "../FastBuyConfig";
import { SureTipConfig } from "../SureTipConfig";
import { sundry } from "../treasures/catalogue";
import { TreasureMainPto } from "../treasures/TreasureMainPto";

/** Whether the player skips the light of an appraisal. */
export const skipsAnimation = () =>
  DeviceStore.get(LocalStorageConfig.TREASURE_RECRUIT_SKIP_ANIMATION) === "1";

/** One appraisal, five of them, and the tick that skips their light: on the page and below a result. */
export class AppraisalButtons extends BaseComponent {
  @BindView(Button) private btnCommon!: Button;
  @BindView(Button) private btnAdvance!: Button;
  @BindView(PriceLabel) private nodeCommon!: PriceLabel;
  @BindView(PriceLabel) private nodeAdvance!: PriceLabel;
  @BindView() private redCommon!: Node;
  @BindView() private redAdvance!: Node;
  @BindView(Toggle) private btnTick!: Toggle;

  override onLoad() {
    followDot(this, RedDotConfig.TREASURE_RECRUIT_COMMON, this.redCommon);
    followDot(this, RedDotConfig.TREASURE_RECRUIT_ADVANCE, this.redAdvance);
    this.btnTick.change.on(keepSkipping);
  }

  /**
   * Reads the tick anew each time, since it may have been changed elsewhere while this component
   * was disabled and heard no event.
   */
  override onEnable() {
    hear(this, this.showTick, EventConfig.TREASURE_RECRUIT_SKIP_ANIMATION);
    this.nodeCommon.show(sundry().recruitItem, 1);
    this.nodeAdvance.show(sundry().recruitItem, 5);
    this.showTick();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnCommon) appraise(1, FastBuyConfig.TREASURE_RECRUIT_1);
    if (button === this.btnAdvance) appraise(5, FastBuyConfig.TREASURE_RECRUIT_5);
  }

  private showTick() {
    this.btnTick.checked = skipsAnimation();
  }
}

function keepSkipping({ checked }: Toggle) {
  playClick();
  // Stored before the event goes out, because `showTick` answers the event by reading the store.
  // Anything but "1", also a value never stored, means that the light is shown.
  DeviceStore.set(LocalStorageConfig.TREASURE_RECRUIT_SKIP_ANIMATION, checked ? "1" : "0");
  EventManager.Instance.emit(EventConfig.TREASURE_RECRUIT_SKIP_ANIMATION);
}

/**
 * One item pays for one draw, so `count` is both the price that is checked and the number of draws
 * requested. If the check fails, nothing is sent from here; the key passed along names which
 * appraisal was wanted.
 */
function appraise(count: number, fastBuyKey: string) {
  const { recruitItem } = sundry();
  if (
    ItemPto.checkItemEnough(
      recruitItem,
      count,
      true,
      undefined,
      undefined,
      SureTipConfig.TREASURE_RECRUIT,
      fastBuyKey,
    )
  )
    TreasureMainPto.rpc_server_treasure_recruit(count);
}
