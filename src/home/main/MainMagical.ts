/*
 * Puts the best worn piece of each kind into the cells under this node, and opens the page of its
 * fight type on a touch. Drawing and touching both ask `strongest` afresh, so a touch goes by what
 * is worn at that moment, even if that has changed since the last drawing.
 */
import { Button } from "@/engine/components/Button";
import { type BoxItemType, MAGICAL_KINDS } from "@/forge/BoxItemType";
import { BoxEquipItem } from "@/forge/cells/BoxEquipItem";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { FIGHT_TYPES, GeneralFightType } from "@/foundation/config/ToolConst";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { getInt64 } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillChildren, hear, openView, playClick } from "@/foundation/view/habits";

/** The strongest weapon, armour and rune that the generals carry; a touch leads to where the piece is worn. */
export class MainMagical extends BaseComponent {
  /** Shows what is carried now. */
  init() {
    fillChildren(this.node, BoxEquipItem, MAGICAL_KINDS, (cell, kind) =>
      cell.updateData(strongest(kind), kind),
    );
  }

  override onLoad() {
    for (const [i, cell] of this.node.children.entries())
      cell.getComponent(Button)?.onClick(() => openMagicals(MAGICAL_KINDS[i]));
  }

  override onEnable() {
    hear(this, this.init, EventConfig.MAGICAL_GENERAL_UPDATE);
  }
}

function strongest(kind: BoxItemType) {
  const place = MAGICAL_KINDS.indexOf(kind);
  // A place with nothing in it becomes `[]`, which `flatMap` drops. With no piece at all the
  // result is `undefined`.
  const carried = FIGHT_TYPES.flatMap((fightType) => MagicalPto.getWorn(fightType)[place] ?? []);
  return carried.sort((a, b) => getInt64(b.force) - getInt64(a.force))[0];
}

function openMagicals(kind: BoxItemType) {
  playClick();
  const shown = strongest(kind);
  // With no piece, or none in the table, the page opens on the `SHIELD` type.
  const { fightType = GeneralFightType.SHIELD } = (shown && MagicalPto.getMagicalTabel(shown.sbTmpId)) ?? {};
  openView(ViewConfig.MAGIC, { fightType, kind });
}
