import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getFightName } from "@/foundation/text/QualityArt";
import { fillList } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { Dialog } from "../Dialog";
import { ZhanfaPto } from "../ZhanfaPto";
import { sortedTactics } from "./rules";
import { WarEquipItem } from "./WarEquipItem";

/** Chooses the tactic for the slot of a fight type, and closes once the server has put it there. */
export class WarEquipView extends Dialog {
  @BindView(List) private list!: List;

  override onEnable() {
    EventManager.Instance.on(EventConfig.ZHANFA_EQUIP, this.closeView, this);
  }

  override initView(entry: ViewInfo, fightType: number) {
    super.initView(entry, fightType);
    const rank = (zfid: number) => (ZhanfaPto.getLv(zfid) && ZhanfaPto.getZhanfaTable(zfid)?.quality) || 0;
    const tactics = sortedTactics(fightType).sort((a, b) => rank(b) - rank(a));
    this.frame.setTitle(`${getFightName(fightType)}将战法`);
    fillList(this.list, WarEquipItem, tactics, (row, zfid) => row.updateData(zfid));
  }
}
