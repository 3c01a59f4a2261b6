import { IceFreeze } from "./IceFreeze";

/** The ice of the frost arrow, which comes with a burst of splinters. */
export class jn203009_frozen extends IceFreeze {
  override onAdd() {
    super.onAdd();
    this.owner.playEffect("tx_jn_ty_bing_sj");
  }
}
