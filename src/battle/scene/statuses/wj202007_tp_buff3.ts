import { BaseStatus } from "./BaseStatus";

/** Yan Liang's third breakthrough: the ground glows red under him. */
export class wj202007_tp_buff3 extends BaseStatus {
  protected override get effect() {
    return "tx_jn_buff_xue";
  }
}
