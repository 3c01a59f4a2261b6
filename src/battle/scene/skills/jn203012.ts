import { jn203004 } from "./jn203004";

/** 瘟疫箭雨: the rain of arrows, poisoned. */
export class jn203012 extends jn203004 {
  protected override mark = "tx_jn_ty_jianyu_di_du";
  protected override arrows = "tx_jn_ty_jianyu_du";
}
