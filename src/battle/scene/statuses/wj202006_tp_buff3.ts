import { BaseStatus } from "./BaseStatus";

/** Ma Chao's third breakthrough: a wind circles him. */
export class wj202006_tp_buff3 extends BaseStatus {
  protected override get effect() {
    return "tx_jn_buff_feng";
  }
}
