/*
 * Plays the reveal of the items that a research has brought and closes when the reveal is left.
 * `initView` hands the items to `DrawReveal`, with a fanfare unless `isZhanfaAct` is set; the tick
 * box shows that same flag, and its changes go to `keepSkipping`.
 */
import { Toggle } from "@/engine/components/Toggle";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import { BasicPto } from "@/home/player/BasicPto";
import { DrawReveal, type Fanfare } from "../draws/DrawReveal";
import { keepSkipping } from "./keepSkipping";

const FANFARE: Fanfare = {
  effect: "tx_ui_zf_ck_g_0",
  sound: AudioConfig.ZHANFA_DRAW,
  // An item without a table row counts as quality 0.
  qualityOf: (itemId) => ItemPto.getTable(itemId)?.quality ?? 0,
};

/** What a research has brought, with the buttons for the next one. */
export class WarGetView extends BaseView {
  @BindView(DrawReveal) private reveal!: DrawReveal;
  @BindView(Toggle) private btnTick!: Toggle;

  override onLoad() {
    super.onLoad();
    this.reveal.onLeave = () => this.closeView();
    this.btnTick.change.on(keepSkipping);
  }

  override initView(entry: ViewInfo, items: ItemAmount[]) {
    super.initView(entry, items);
    this.btnTick.checked = BasicPto.isZhanfaAct;
    // The choice is made once, at this call: the fanfare passed here does not change if the flag
    // does later.
    this.reveal.play(items, BasicPto.isZhanfaAct ? undefined : FANFARE);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WAR_GET: WarGetView;
  }
}
