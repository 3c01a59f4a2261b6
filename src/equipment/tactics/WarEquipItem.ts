/*
 * Shows one tactic with its skill and a button that puts it into its slot or takes it out.
 * `updateData` stores the id and dresses the button; the press reads the equipped ids again, so it
 * acts on the present state and not on the caption.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { dressButton } from "@/foundation/widget/buttonLook";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { skillText } from "./rules";
import { WarItem } from "./WarItem";
import { ZhanfaPto } from "./ZhanfaPto";

/** A tactic that may go into its slot or out of it. */
export class WarEquipItem extends ListItem {
  @BindView(WarItem) private warItem!: WarItem;
  @BindView(Label) private lblSkill!: Label;
  @BindView(Label) private lblEquip!: Label;
  @BindView(Button) private btnEquip!: Button;

  private zfid = 0;

  private get isEquipped() {
    return ZhanfaPto.equipIds.includes(this.zfid);
  }

  updateData(zfid: number) {
    this.zfid = zfid;
    this.warItem.updateData(zfid, true);
    this.lblSkill.text = skillText(zfid);
    this.btnEquip.interactable = ZhanfaPto.getLv(zfid) > 0;
    // Being equipped is asked first; otherwise a level above 0 decides between 上阵 and the grey
    // 未激活.
    if (this.isEquipped) this.dress("卸下", "jade");
    else if (this.btnEquip.interactable) this.dress("上阵", "gold");
    else this.dress("未激活", "grey");
  }

  private dress(caption: string, kind: "gold" | "jade" | "grey") {
    this.lblEquip.text = caption;
    dressButton(this.btnEquip, this.lblEquip, kind);
  }

  override onClickHandler() {
    playClick();
    const { fightType } = ZhanfaPto.getZhanfaTable(this.zfid)!;
    // Id 0 empties the slot of this fight type.
    ZhanfaPto.rpc_server_zhanfa_fmt_apply(fightType, this.isEquipped ? 0 : this.zfid);
  }
}
