/** The fund that pays back day by day. */
import { calls } from "@/shop/gifts/protocol";
import { dayNumber } from "../../calendar";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain } from "../home/items";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const fundDays = table<{ reward: Rewards }>("info_gift_feedback");
/**
 * A boughtOn of 0 stands for a fund that hasn't been bought.
 */
const fund = state(() => ({ boughtOn: 0, drawn: [] as number[] }));

function fundDay(player: Player) {
  const { boughtOn } = player.get(fund);
  // The day of purchase is day 1: bought on day 200, the fund is at day 3 on day 202. Without a
  // purchase the result is 0.
  return boughtOn && dayNumber() - boughtOn + 1;
}

const sendFund = (player: Player<typeof calls>) =>
  player.send("rpc_client_gift_feedback_info", fundDay(player), player.get(fund).drawn);

// From the purchase on, the day is 1 or more, so the fund isn't sold a second time.
sellWhile(ProductKind.FEEDBACK_FUND, (player) => !fundDay(player));
whenBought(ProductKind.FEEDBACK_FUND, (player) => {
  player.get(fund).boughtOn = dayNumber();
  sendFund(player);
});

feature(calls, {
  login: sendFund,
  nextDay: sendFund,
  answers: {
    rpc_server_gift_feedback_draw(player, day) {
      const { drawn } = player.get(fund);
      // Any day already reached can still be drawn, so a missed one isn't lost.
      if (fundDays[day] && day <= fundDay(player) && !drawn.includes(day)) {
        drawn.push(day);
        gain(player, "gift.feedback", fundDays[day].reward);
      }
      sendFund(player);
    },
  },
});
