/*
 * Hands the items of an appraisal to the reveal, which plays them with or without effect and sound
 * and closes the view when it is left. The tick is read at each opening, so a change counts from
 * the next result on.
 */
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import { DrawReveal, type Fanfare } from "../draws/DrawReveal";
import { TreasureMainPto } from "../treasures/TreasureMainPto";
import { skipsAnimation } from "./AppraisalButtons";

const FANFARE: Fanfare = {
  effect: "tx_ui_bw_ck_g_0",
  sound: AudioConfig.BATTLE_FULL_VICTORY,
  // A fragment takes the quality of the treasure it belongs to; other items fall back to their own
  // row, and an item with neither counts as 0.
  qualityOf: (itemId) =>
    (TreasureMainPto.getTable(TreasureMainPto.getTreasureFragment(itemId)) ?? ItemPto.getTable(itemId))
      ?.quality ?? 0,
};

/** What an appraisal has brought, with the buttons for the next one. */
export class TreasureRecruitResultView extends BaseView {
  @BindView(DrawReveal) private reveal!: DrawReveal;

  override onLoad() {
    super.onLoad();
    this.reveal.onLeave = () => this.closeView();
  }

  override initView(entry: ViewInfo, items: ItemAmount[]) {
    super.initView(entry, items);
    this.reveal.play(items, skipsAnimation() ? undefined : FANFARE);
  }
}

/**
 * Adds the view's key to the shared interface for the type checker alone; nothing is registered at
 * run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREASURE_RECRUIT_RESULT: TreasureRecruitResultView;
  }
}
