/*
 * Shows the gathered income, how full the store is and the hourly rate, and lets the player take
 * it. Two clocks drive it: each second the time is worked out anew from the last record and the
 * server time, and each minute a new record is requested. The answer arrives as PASS_HOOK_UPDATE
 * and redraws the whole popup, which is also how a taken reward disappears.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { followDot, hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ItemPto } from "@/home/items/ItemPto";
import { landPicture } from "./houseSlots";
import { idleFill, idleSeconds, incomeOf } from "./idleIncome";
import { PvePto } from "./PvePto";
import { TaxCart } from "./TaxCart";

/** Seconds after which the income has grown. */
const MINUTE = 60;

/** The idle income that has gathered, to be taken. */
export class PassOnhookView extends Popup {
  @BindView(Sprite) private imgScene!: Sprite;
  @BindView(TaxCart) private cart!: TaxCart;
  @BindView(ProgressBar) private barTime!: ProgressBar;
  @BindView(Label) private lblRate!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView() private lblEmpty!: Node;
  @BindView(Button) private btnGet!: Button;
  @BindView() private getRed!: Node;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.RES_HOOK, this.getRed);
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.PASS_HOOK_UPDATE);
    // Moves the bar between records without asking the server.
    this.schedule(this.showTime, 1);
    this.schedule(this.ask, MINUTE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.refresh();
    // The schedule first fires after a minute, so the opening asks for itself; until the answer
    // comes, refresh has drawn the last known record.
    this.ask();
  }

  override onClickHandler(button: Button) {
    playClick();
    // With nothing gathered this shows a tip and sends nothing. The popup stays open in either
    // case.
    if (button === this.btnGet) PvePto.getOnhookAward();
  }

  /**
   * An arrow function held in a field, as showTime is, so that it can be handed to schedule and
   * still work without a receiver.
   */
  private readonly ask = () => PvePto.rpc_server_pve_hook_info();

  private refresh() {
    const rewards = PvePto.pveHookInfo?.rewards ?? [];
    this.rewards.showItems(rewards);
    this.lblEmpty.active = !rewards.length;
    this.cart.refresh();
    // Stands before the chapter check, so the time is drawn even when no row is found for the
    // rate.
    this.showTime();
    const stage = PvePto.getPassTable(PvePto.nowPassId);
    const chapter = stage && PvePto.getChapterTable(stage.cid);
    if (!chapter) return;
    // One hour's worth, as item name and amount; two items are joined by two spaces, such as A×120
    // B×5.
    const rates = incomeOf(chapter, stage, 1).map(({ id, amount }) => `${ItemPto.nameOf(id)}×${amount}`);
    this.imgScene.picture = landPicture(stage.cid);
    this.lblRate.text = `每小时收益：${rates.join("  ")}`;
  }

  private readonly showTime = () => {
    const info = PvePto.pveHookInfo;
    // Before the first record there is nothing to measure, and bar and label stay as they are.
    if (!info) return;
    const now = ServerTime.now();
    this.barTime.progress = idleFill(info, now);
    // The bar must have a Label beneath it, since the result is used unchecked. The elapsed
    // seconds are shown as a clock time, while maxHookTime is in hours and is printed as it is.
    this.barTime.node.getComponentInChildren(Label)!.text =
      `已征收 ${TimeUtils.second2HMS(idleSeconds(info, now))} / ${info.maxHookTime}小时`;
  };
}
