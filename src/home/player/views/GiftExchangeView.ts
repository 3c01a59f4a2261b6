/*
 * Sends the typed code through BasicPto and tells the player how it went. The request's outcome
 * goes to `closeWhenDone`, while the tip comes separately, from the event that BasicPto emits with
 * the server's result.
 */
import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { BasicPto } from "../BasicPto";

/** What the server's answers mean. */
const ANSWERS: Record<number, string> = { 1: "兑换成功", 2: "该礼包码已使用", 3: "礼包码无效" };

/** Redeems a gift code. */
export class GiftExchangeView extends Popup {
  @BindView(EditBox) private edCode!: EditBox;
  @BindView(Button) private btnSure!: Button;

  override onEnable() {
    hear(this, this.onAnswer, "rpc_client_upload_cdkey");
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSure) return;
    playClick();
    // A code of nothing but spaces becomes empty here and is not sent.
    const code = this.edCode.text.trim();
    if (!code) {
      showTips("请输入礼包码");
      return;
    }
    closeWhenDone(this, BasicPto.rpc_server_upload_cdkey(code));
  }

  private onAnswer(result: number) {
    // A result that `ANSWERS` does not list gets the general failure tip.
    showTips(ANSWERS[result] ?? "兑换失败");
  }
}
