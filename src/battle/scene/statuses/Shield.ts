import { BaseStatus } from "./BaseStatus";

/** A dome of light, which closes with a flash. */
export class Shield extends BaseStatus {
  override onAdd() {
    super.onAdd();
    this.owner.playEffect("tx_jn_ty_hd_kai");
  }
}
