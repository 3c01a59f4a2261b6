/*
 * Lists the stages of one atlas kind with the honour each needs, its gains and whether it is
 * reached. `initView` stores the kind, fills the list and scrolls; later events only run `show`
 * again, which reads everything else afresh from `CardPto`.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { fillList, follow } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LadderRow } from "../cells/LadderRow";
import { AtlasType } from "./AtlasType";
import { CardPto } from "./CardPto";

/** All stages of one kind of the atlas. */
export class AtlasAwardView extends Popup {
  @BindView(Label) private lblHonor!: Label;
  @BindView(List) private list!: List;

  /**
   * Kept in a field because the events call `show` without telling the kind.
   */
  private type = AtlasType.GENERAL;

  override onEnable() {
    follow(this, this.show, EventConfig.CARD_UPDATE, EventConfig.GAME_RECONNECT);
  }

  override initView(entry: ViewInfo, type = AtlasType.GENERAL) {
    super.initView(entry, type);
    this.type = type;
    this.show();
    // The level is also the index of the first stage not yet reached: at level 2 the third row is
    // sought, and a full atlas stops at the last. The list must be filled first for `numItems` to
    // count.
    this.list.scrollTo(Math.min(CardPto.getLevel(type), this.list.numItems - 1));
  }

  private show() {
    const { type } = this;
    const level = CardPto.getLevel(type);
    // JavaScript yields integer keys in ascending order, and the level numbers `i + 1` rely on
    // that.
    const steps = Object.entries(CardPto.getStages(type)).map(([honor, { attr }], i) => {
      const gain = Object.entries(attr)
        .map(([id, value]) => `${attrName(id)} ${attrValueText(id, value)}`)
        .join("  ");
      return { level: i + 1, need: `图鉴荣誉达到${honor}`, gain, isReached: i < level };
    });
    this.lblHonor.text = `当前图鉴荣誉：${CardPto.getCardInfo(type)?.curHonor ?? 0}`;
    fillList(this.list, LadderRow, knownBy(steps, "level"), (row, step) => row.show(step));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ATLAS_AWARD: AtlasAwardView;
  }
}
