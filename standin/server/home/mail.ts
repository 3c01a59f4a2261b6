/*
 * Keeps a mailbox for each player and answers requests to read, draw and delete letters. The
 * mailbox starts from fixed letters chosen by the kind of account, and other features add to it
 * through postRewards. Each change is followed by the whole list being sent again. Items leave a
 * letter through gain, once, and isDrawn remembers that.
 */
import { rewardsToArray } from "@/foundation/text/MapTools";
import { calls, type Mail } from "@/home/mail/protocol";
import { HOUR } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { personOf } from "../../people";
import { gain } from "./items";
import { isVeteran } from "./player";

const SYSTEM = 0;
const REWARD = 1;
const LEGION = 2;

const letter = (
  tag: number,
  title: string,
  content: string,
  items: Record<string, number> = {},
  sender = { uid: 0, name: "系统" },
) => ({ tag, message: { title, content }, sender, items });

const LETTERS = [
  letter(
    SYSTEM,
    "欢迎来到乱世三国",
    "主公：\n　　群雄并起，天下三分。愿主公招贤纳士，整军经武，早日一统天下！\n　　随信奉上薄礼，望主公笑纳。",
    { "101000": 200, "101001": 50_000, "103010": 2 },
  ),
  letter(
    SYSTEM,
    "谨防假冒客服",
    "主公：\n　　近日有人假冒客服，骗取账号与元宝。<color=#AD3825>官方人员绝不会索要您的密码</color>，请勿轻信。",
  ),
  letter(REWARD, "停机维护补偿", "主公：\n　　今日更新已经完成，感谢您的耐心等待。特送上补偿，请查收。", {
    "200102": 1,
  }),
  letter(
    REWARD,
    "版本庆典福利",
    "恭贺主公：\n　　新版本已经开启，特送上以下<color=#2E7D3A>庆典福利</color>，望主公笑纳。",
    { "101000": 80, "103000": 10, "103017": 5, "214006": 6, "101001": 8_000 },
  ),
  letter(
    LEGION,
    "军团竞赛即将开始",
    "兄弟们，本周六的军团竞赛记得报名，布好防守阵型，晚八点准时集合！",
    {},
    personOf(20_003),
  ),
];

/** Letters that the player was ever sent. */
const sent = state(() => ({ count: 0 }));

/** No number is given twice, so that an order about a letter that is gone meets no other one. */
const nextId = (player: Player) => ++player.get(sent).count;

/** Whoever has only begun was not here when the others were written. */
const mailbox = state((player): Mail[] => {
  const isOld = isVeteran(player);
  // The filter runs first, so i counts only the letters kept. A veteran's five are dated 1, 4, 7,
  // 10 and 13 hours back; anyone else gets just the SYSTEM ones, dated now.
  return LETTERS.filter(({ tag }) => isOld || tag === SYSTEM).map(({ items, ...one }, i) => ({
    ...one,
    id: nextId(player),
    time: clock.now() - (isOld ? (3 * i + 1) * HOUR : 0),
    isRead: 0,
    items: rewardsToArray(items),
    isDrawn: 0,
  }));
});

function sendAll(player: Player<typeof calls>) {
  player.send("rpc_client_mail_list", player.get(mailbox));
}

/** Sends the player a letter with rewards. */
export function postRewards(player: Player, title: string, content: string, items: Mail["items"]): void {
  const time = clock.now();
  // The items here are already a list, and they have to come after the spread to replace the empty
  // record that letter fills in.
  const news = { ...letter(REWARD, title, content), id: nextId(player), time, isRead: 0, items, isDrawn: 0 };
  player.get(mailbox).push(news);
  sendAll(player);
}

/** Sends what a place in a contest has brought, if anything; `period` is for one that pays for several, like 每日. */
export function postPlaceRewards(
  player: Player,
  contest: string,
  place: number,
  items: Mail["items"],
  period = "",
): void {
  const words = `恭喜主公在${contest}中名列第${place}名，获得以下奖励。`;
  // The period shows only in the title: 竞技场 with 每日 gives 竞技场每日奖励, while the text names the
  // contest alone.
  if (items.length) postRewards(player, `${contest}${period}奖励`, words, items);
}

feature(calls, {
  login: sendAll,
  answers: {
    rpc_server_mail_read(player, id) {
      for (const mail of player.get(mailbox)) if (mail.id === id) mail.isRead = 1;
      sendAll(player);
    },

    rpc_server_mail_draw(player, ids) {
      const gifts: Record<string, number> = {};
      // Walking the mailbox instead of the ids means that an id sent twice still pays once, and an
      // unknown one does nothing. Amounts of the same item add up, so letters with 200 and 80 of
      // 101000 give one gain of 280.
      for (const mail of player.get(mailbox)) {
        if (!ids.includes(mail.id) || mail.isDrawn) continue;
        mail.isRead = 1;
        mail.isDrawn = 1;
        for (const { id, amount } of mail.items) gifts[id] = (gifts[id] ?? 0) + amount;
      }
      sendAll(player);
      // Letters without items are marked as drawn too, but must not set off an empty gain.
      if (Object.keys(gifts).length) gain(player, "mail.draw", gifts);
    },

    rpc_server_mail_delete(player, ids) {
      const mails = player.get(mailbox);
      // A letter whose items have not been drawn stays, even when the client asks to delete it.
      const left = mails.filter(
        ({ id, items, isDrawn }) => !ids.includes(id) || (items.length > 0 && !isDrawn),
      );
      // The state holds this very array, so its contents are replaced in place; assigning the
      // filtered copy to a variable would leave the mailbox as it was.
      mails.splice(0, mails.length, ...left);
      sendAll(player);
    },
  },
});
