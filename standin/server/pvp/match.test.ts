/*
 * Takes a veteran through seven day changes and checks the ladder's letters, picked out by title
 * from among all others.
 */
import { expect, test } from "vitest";
import type { Mail } from "@/home/mail/protocol";
import { clock } from "../../clock";
import { catchUpWithDay } from "../../newDay";
import { enter } from "../../testing";
import "./match";

test("mails the reward of the rank each day, and that of the season once a week", () => {
  const { player, told } = enter();
  // Seven days in a row cross exactly one change of week, whichever day they begin on, so the
  // season's reward must come once.
  for (let day = 0; day < 7; day++) {
    clock.toNextDay();
    catchUpWithDay(player);
  }
  const [letters] = told.get("rpc_client_mail_list") as [Mail[]];
  const itemsIn = (title: string) =>
    letters.filter(({ message }) => message.title === title).map(({ items }) => items);
  // A veteran is 28th, with a base camp of level 41.
  const daily = [
    { id: 105007, amount: 3 },
    { id: 101001, amount: 41 * 400 },
  ];
  expect(itemsIn("群雄争霸每日奖励")).toEqual(Array(7).fill(daily));
  expect(itemsIn("群雄争霸赛季奖励")).toEqual([[{ id: 105007, amount: 8 }]]);
});
