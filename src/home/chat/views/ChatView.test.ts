import { beforeEach, expect, test, vi } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { hearTips, touchDown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import layout from "../../../../assets/res/prefab/chat/chat_view.prefab";
import { ChatMsgType, ChatPto, ChatType } from "../ChatPto";
import { TextTools } from "../TextTools";
import { ChatView } from "./ChatView";

const FRIENDS = [
  { uid: 8, name: "周瑜", avatar: "" },
  { uid: 9, name: "孙策", avatar: "" },
];

let window: Node;
let tips: string[];

beforeEach(async () => {
  vi.restoreAllMocks();
  vi.spyOn(AudioManager.ins, "playSound").mockReturnValue();
  vi.spyOn(TextTools, "isReady", "get").mockReturnValue(true);
  await TableManager.Instance.init();
  measureWithoutBrowser();
  PlayerProgress.grade = () => 20;
  tips = hearTips();
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  window = layout.create();
  engine.scene.addChild(window);
});

const part = (name: string) => window.seek(name)!;

/** Opens the window as other features do. */
function open(goal?: string | number) {
  window.getComponent(ChatView)!.initView(ViewConfig.CHAT, goal);
}

/** Writes a message and presses the button beside it. */
function write(message: string) {
  part("editBox").getComponent(EditBox)!.text = message;
  const button = part("btnSend").toWorld();
  touchDown(button);
  engine.touches.end(1, button);
}

test("opened with a partner it shows that conversation, which is then read", () => {
  for (const friend of FRIENDS) {
    const message = { ...friend, icon: "", time: 1, type: ChatMsgType.TEXT, msgArgs: "", channel: "3" };
    ChatPto.rpc_client_private_chat(friend, [{ ...message, message: `我是${friend.name}` }]);
  }
  open(9);
  expect(part("tapList").getComponent(List)!.selectedId).toBe(1);
  expect(part("playerList").getComponent(List)!.selectedId).toBe(1);
  expect(part("chatList").seek("lblText")!.getComponent(RichText)!.text).toBe("我是孙策");
  expect([ChatPto.getRed(8), ChatPto.getRed(9)]).toEqual([1, 0]);

  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  write("久违了");
  expect(send).toHaveBeenCalledWith(ChatType.PLAYER, "久违了", ChatMsgType.TEXT, '{"targetUid":9}');
});

test("a long message is cut between two characters and then filtered", () => {
  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  vi.spyOn(TextTools, "fliterStr").mockImplementation((text) => `${[...text].length}${text.slice(-2)}`);
  open();
  write(`${"一".repeat(99)}😀${"二".repeat(50)}`);
  expect(send).toHaveBeenCalledWith(ChatType.WORLD, "100😀", ChatMsgType.TEXT, "");
  expect(part("editBox").getComponent(EditBox)!.text).toBe("");

  write("");
  expect(tips).toEqual(["请先输入消息"]);
});
