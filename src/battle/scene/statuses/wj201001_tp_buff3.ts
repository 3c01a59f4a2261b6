import { BaseStatus } from "./BaseStatus";

/** Xu Chu's third breakthrough: sand whirls at his feet. */
export class wj201001_tp_buff3 extends BaseStatus {
  protected override get effect() {
    return "tx_jn_buff_sha";
  }
}
