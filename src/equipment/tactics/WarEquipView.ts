import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getFightName } from "@/foundation/text/QualityArt";
import { fillList, follow, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { sortedTactics } from "./rules";
import { WarEquipItem } from "./WarEquipItem";
import { ZhanfaPto } from "./ZhanfaPto";

/** Chooses the tactic for the slot of a fight type, and closes once the server has put it there. */
export class WarEquipView extends Popup {
  @BindView(List) private list!: List;

  private fightType = 0;
  /** The tactic that was in the slot when the dialog opened. */
  private equipped = 0;

  private get inSlot() {
    return ZhanfaPto.equipIds[this.fightType - 1] ?? 0;
  }

  override onEnable() {
    hear(this, this.onEquipped, EventConfig.ZHANFA_EQUIP);
    follow(this, this.show, EventConfig.ZHANFA_LIST, EventConfig.ZHANFA_UPDATE);
  }

  override initView(entry: ViewInfo, fightType: number) {
    super.initView(entry, fightType);
    this.fightType = fightType;
    this.equipped = this.inSlot;
    this.bg.setTitle(`${getFightName(fightType)}将战法`);
    this.show();
  }

  private show() {
    const rank = (zfid: number) => (ZhanfaPto.getLv(zfid) && ZhanfaPto.getZhanfaTable(zfid)?.quality) || 0;
    const tactics = sortedTactics(this.fightType).sort((a, b) => rank(b) - rank(a));
    fillList(this.list, WarEquipItem, tactics, (row, zfid) => row.updateData(zfid));
  }

  /** The slots also come with a reconnection, and with the answer for another one. */
  private onEquipped() {
    if (this.inSlot !== this.equipped) this.end();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WAR_EQUIP: WarEquipView;
  }
}
