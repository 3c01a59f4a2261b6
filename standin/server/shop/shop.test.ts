import { expect, test } from "vitest";
import type { MboxGradeInfo } from "@/forge/protocol";
import { enter } from "../../testing";
import "../ads";
import "../forge/level";
import "./cards";
import "./gifts";

test("hands over what is bought besides items", () => {
  const { told, ask } = enter();
  for (const product of ["com.vemo.quib.yueka", "gift_newbie_01", "gift_chaozhi_daily_1"])
    ask("rpc_server_pay_internal_buy", product);
  expect(told.get("rpc_client_yueka_info")).toMatchObject([[{ expireDay: 30 }, { expireDay: 0 }]]);
  expect(told.get("rpc_client_gift_newbie_info")).toEqual([[2, 3, 4, 5, 6]]);
  expect(told.get("rpc_client_gift_chaozhi_info")?.[0]).toMatchObject([
    { gifts: expect.arrayContaining([{ giftId: 102, bought: 1 }]) },
    {},
  ]);
});

test("brings the forge's next level nearer for a watched advertisement, once a credential", () => {
  const { told, ask } = enter();
  const endTime = () => {
    ask("rpc_server_mbox_grade");
    const [{ endTime }] = told.get("rpc_client_mbox_grade") as MboxGradeInfo[];
    return endTime;
  };
  const before = endTime();
  ask("rpc_server_ads_request", 1);
  const credential = told.get("rpc_client_ads_request")?.[0];
  for (let i = 0; i < 2; i++) ask("rpc_server_ads_finish", 1, credential);
  expect(endTime()).toBe(before - 1800);
});
