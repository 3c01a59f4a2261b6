import { Button } from "@/engine/components/Button";
import { MAGICAL_KINDS } from "@/forge/BoxItemType";
import { BoxEquipItem } from "@/forge/cells/BoxEquipItem";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { getInt64 } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillChildren, hear, openView, playClick } from "@/foundation/view/habits";

/** The strongest weapon, armour and rune that the generals carry; a touch leads to all of them. */
export class MainMagical extends BaseComponent {
  /** Shows what is carried now. */
  init() {
    const carried = [MagicalPto.atkSbs, MagicalPto.defSbs, MagicalPto.decSbs];
    fillChildren(this.node, BoxEquipItem, MAGICAL_KINDS, (cell, kind, i) =>
      cell.updateData(strongest(carried[i]), kind),
    );
  }

  override onLoad() {
    for (const cell of this.node.children) cell.getComponent(Button)?.onClick(openMagicals);
  }

  override onEnable() {
    hear(this, this.init, EventConfig.MAGICAL_GENERAL_UPDATE);
  }
}

function strongest(ids: string[]) {
  const carried = ids.flatMap((id) => MagicalPto.getMagicalById(id) ?? []);
  return carried.sort((a, b) => getInt64(b.force) - getInt64(a.force))[0];
}

function openMagicals() {
  playClick();
  openView(ViewConfig.MAGIC);
}
