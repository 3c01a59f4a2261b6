import { expect, test } from "vitest";
import { starUnseen, withoutUnseen } from "./unseen";

test.each([
  ["系\u200b统", "系统", "系*统"],
  ["刘\u3164\u115f\u2800\ufe0f备\u202e", "刘备", "刘*备*"],
  ["刘备\n\n\r\n\u2028关羽", "刘备关羽", "刘备*关羽"],
  ["刘 备　Zoë", "刘 备　Zoë", "刘 备　Zoë"],
  ["👩🏽‍💻❤️‍🔥☀️", "👩🏽‍💻❤️‍🔥☀️", "👩🏽‍💻❤️‍🔥☀️"],
  ["👩‍刘‍💻", "👩刘💻", "👩*刘*💻"],
])("%j is %s, and told of somebody else %s", (name, clean, told) => {
  expect({ clean: withoutUnseen(name), told: starUnseen(name) }).toEqual({ clean, told });
});
