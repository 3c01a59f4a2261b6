import { Label } from "@/engine/components/Label";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { ItemPto } from "@/home/items/ItemPto";
import { ManeuverPto } from "./ManeuverPto";
import type { ManeuverOpponent, ManeuverReport } from "./protocol";

/** A row about another duellist, with a button that spends a ticket on a fight. */
export abstract class RivalItem extends ListItem {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblForce!: Label;

  /** What the button asks the server for; nothing before the row is filled. */
  private duel: [uid: number, isRevenge: number, repId: number] | undefined;

  override onClickHandler() {
    playClick();
    if (this.duel && ItemPto.checkItemEnough(ManeuverPto.misc.itemId, 1))
      ManeuverPto.rpc_server_maneuver_start_fight(...this.duel);
  }

  /** Shows who it is; with a report's id the fight is a revenge. */
  protected showRival({ uid, name, avatar, force }: ManeuverOpponent | ManeuverReport, repId?: number) {
    this.duel = [uid, Number(repId !== undefined), repId ?? 0];
    this.head.updateData(avatar, uid);
    this.lblName.text = name;
    this.lblForce.text = getNumberSimplify(force);
  }
}
