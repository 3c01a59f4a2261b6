/*
 * Checks that a paid order stays with the player who placed it, even when another player of the
 * same account presents its receipt.
 */
import { expect, test } from "vitest";
import type { CheckedReceipt } from "@/startup/pay/protocol";
import { enter } from "../../testing";
import "./pay";

test("a receipt is credited to the player who has ordered, and to nobody else whom his account plays", () => {
  const buyer = enter("buyer", 1);
  const other = enter("buyer", 2);
  buyer.ask("rpc_server_pay_create_order", "com.vemo.type.6", "");
  const [developerPayload] = buyer.told.get("rpc_client_pay_create_order")!;
  const claim = ({ ask, told }: typeof buyer) => {
    ask("rpc_server_pay_update_consume_receipt", [{ developerPayload }]);
    const [receipts] = told.get("rpc_client_pay_update_consume_receipt") as [CheckedReceipt[]];
    return { status: receipts[0].status, yuanbao: told.get("rpc_client_pay_sent") };
  };
  const goods = ["com.vemo.type.6"];
  // The stranger claims first, while the order is still unpaid. The buyer's repeated claim is
  // answered with 1 again, because the order is remembered as paid.
  expect([other, buyer, buyer].map(claim)).toEqual([
    { status: 0, yuanbao: undefined },
    { status: 1, yuanbao: goods },
    { status: 1, yuanbao: goods },
  ]);
});
