import { calls } from "@/home/notice/protocol";
import { todayAt } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";

const running = [
  "恭喜 <color=#FFD75A>夜雨江南</color> 锻造出传说神兵 <color=#FF6B55>方天画戟</color>",
  "军团战将于今晚八点开启，请各位主公做好准备",
];

/** Only players in the middle of the game meet notices on their way in: nothing else lies before a first guide. */
const notices = [
  { id: 1, title: "公 告", content: "群雄并起，乱世再临。\n新的一周已经开始，军团竞赛的报名现已开放。" },
  { id: 2, title: "更新说明", content: "锻造委托可以按品质自动出售神兵。\n修正了若干显示问题。" },
];

feature(calls, {
  login(player) {
    // They are the day's, not the login's.
    const startTime = todayAt(0);
    player.send(
      "rpc_client_gonggao_scroll",
      running.map((content, i) => ({ uid: i + 1, content, startTime, endTime: 0 })),
    );
    if (player.account.startsWith("mid")) player.send("rpc_client_gonggao", notices);
  },
  commands: {
    "add notice"(player, content) {
      player.send("rpc_client_gonggao_scroll", [{ uid: 0, content, startTime: clock.now(), endTime: 0 }]);
    },
  },
});
