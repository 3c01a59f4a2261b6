/*
 * Shows one applicant and sends the player's verdict on them. updateData has to run before a
 * click, since it stores the uid that the request names. The row does not change or remove itself
 * afterwards.
 */
import { Button } from "@/engine/components/Button";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { Legion_Op } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { PersonLine } from "../parts/PersonLine";
import type { Applicant } from "../protocol";

/** An application, to accept or refuse. */
export class LegionApplyItem extends ListItem {
  @BindView(PersonLine) private person!: PersonLine;
  @BindView(Button) private btnAgree!: Button;
  @BindView(Button) protected btnRefuse!: Button;

  /**
   * Stays 0 until updateData has run.
   */
  private uid = 0;

  /** Shows who applies. */
  updateData(applicant: Applicant) {
    this.uid = applicant.uid;
    this.person.show(applicant);
  }

  override onClickHandler(button: Button) {
    playClick();
    // Only btnAgree accepts; a click from another button counts as a refusal.
    LegionPto.rpc_server_legion_operate(
      button === this.btnAgree ? Legion_Op.Agree : Legion_Op.Reject,
      this.uid,
      0,
    );
  }
}
