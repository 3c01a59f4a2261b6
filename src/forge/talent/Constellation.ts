import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { onInk, tintOf } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { getQualityColor, getTalentQuaBg } from "@/foundation/text/QualityArt";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { keepApart } from "@/foundation/widget/keepApart";
import { EMPTY_FRAME, TalentItem } from "./TalentItem";
import { TalentPto } from "./TalentPto";

/** The frames of the talents, as lozenges. */
const MARK_ATLAS = "ui/talent/atlas/mark";
/** Colour of a constellation with an empty slot, and of an attribute that no talent has. */
const UNLIT = "#373638";
const NOTHING = "#8494A0";

/** The talents of one fight type: the mark of their skill, their three slots, and the sums of their attributes. */
export class Constellation extends BaseComponent {
  @BindView() private light!: Node;
  @BindView(Button) private typeIcon!: Button;
  @BindView(SpriteExtends) private frame!: SpriteExtends;
  @BindView() private quaImg!: Node;
  @BindView() private slots!: Node;
  @BindView() private totals!: Node;

  /** Whose it is. */
  fightType = 1;

  /** Shows the talents, and lights all in the colour of the weakest. */
  showSlots() {
    const tids = TalentPto.getEquipTalents(this.fightType) ?? [];
    for (const [i, slot] of this.slots.children.entries())
      slot.getComponent(TalentItem)?.updateData(tids[i], true);
    const lowest = TalentPto.getBuffNum(this.fightType);
    this.light.tint = tintOf(lowest ? getQualityColor(lowest) : UNLIT);
    this.frame.loadSpriteFrame(lowest ? getTalentQuaBg(lowest) : EMPTY_FRAME, MARK_ATLAS);
    this.quaImg.active = lowest > 0;
  }

  /** Shows the sums. */
  showTotals() {
    const totals = TalentPto.getTalentProp(this.fightType);
    for (const [i, id] of TalentPto.getAutoProp(this.fightType).entries()) {
      const [name, value] = this.totals.children[i]?.children.map((one) => one.getComponent(Label)) ?? [];
      if (!name || !value) continue;
      name.text = attrName(id);
      value.text = attrValueText(id, totals[id] ?? 0, "");
      value.color = totals[id] ? onInk.gain : NOTHING;
      keepApart(name, value);
    }
  }

  /** Lets a slot, from 1, flash for its new talent. */
  flash(slot: number) {
    playEffect("tx_ui_tf_tihuan", this.slots.children[slot - 1]);
  }

  override onClickHandler(button: Button) {
    if (button !== this.typeIcon) return;
    playClick();
    openView(ViewConfig.TALENT_BUFF, this.fightType);
  }
}
