import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { StringUtils } from "@/foundation/text/StringUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillList, hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { showPlayer } from "@/foundation/widget/showPlayer";
import { askFirst } from "@/startup/rpc/askFirst";
import { LegionRedPacketPto } from "../daily/LegionRedPacketPto";
import { Legion_Op } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { LegionOpItem } from "./LegionOpItem";
import type { OperationEntry } from "./memberRules";

/** Units between the menu's rows and its edge. */
const PADDING = 16;

/** The menu that unfolds beside a member's arrow. */
export class LegionOpView extends BaseComponent {
  @BindView(Button) protected nodeBg!: Button;
  @BindView() private nodeContent!: Node;
  @BindView() private bgSp!: Node;
  @BindView(List) private listOp!: List;

  private entries: OperationEntry[] = [];
  private uid = 0;

  override onEnable() {
    hear(this, this.select, EventConfig.LEGION_OPERATE_SELECT);
  }

  /** Shows what can be done with this member, beside this point of the world and inside its own box. */
  updateInfo(entries: OperationEntry[], uid: number, arrow: Point) {
    this.node.active = true;
    const { node, listOp } = this;
    const step = (listOp.tmpPrefab.root.settings.height ?? 0) + listOp.lineGap;
    this.entries = entries;
    this.uid = uid;
    // One unit more, so that the last row never counts as cut off.
    listOp.node.height = Math.max(0, entries.length * step - listOp.lineGap) + 1;
    this.bgSp.height = listOp.node.height + 2 * PADDING;
    const reach = (node.height - this.bgSp.height) / 2;
    const y = Math.max(-reach, Math.min(reach, node.toLocal(arrow).y));
    const isElsewhere = y !== this.nodeContent.y;
    this.nodeContent.y = y;
    // A finger that was on its way to one line would press another.
    if (isElsewhere) engine.touches.ground.change(this.bgSp.worldBox);
    fillList(listOp, LegionOpItem, entries, (row, entry) => row.updateData(entry));
  }

  /** Takes the menu away. */
  hide() {
    this.node.active = false;
    EventManager.Instance.emit(EventConfig.LEGION_OPVIEW_HIDE);
  }

  override onClickHandler() {
    this.hide();
  }

  private select(index: number) {
    const { id, pos = 0 } = this.entries[index];
    playClick();
    if (id === Legion_Op.Visit) showPlayer(this.uid);
    else if (id === Legion_Op.Leave) askToLeave();
    else operate(id, this.uid, pos);
    this.hide();
  }
}

/** Nobody gives his legion away, or throws a comrade out, with a tap that was meant for the line beside it. */
function operate(id: Legion_Op, uid: number, pos: number) {
  const target = () => LegionPto.memberList?.find((member) => member.uid === uid);
  const name = StringUtils.escapeRichText(target()?.name ?? "");
  const texts: { [Op in Legion_Op]?: string } = {
    [Legion_Op.Transfer]: `是否把军团长转让给 ${name}？`,
    [Legion_Op.KickOut]: `是否把 ${name} 踢出军团？`,
  };
  const question: SureTipParams = {
    text: texts[id],
    renewal: { after: EventConfig.LEGION_MEMBER_LIST_UPDATE, ask: () => target() && question },
  };
  askFirst(question, LegionPto.rpc_server_legion_operate, id, uid, pos);
}

function askToLeave() {
  const text = LegionRedPacketPto.hasRedPacket()
    ? "您还有未开启的军团红包，退出军团后红包将会清除，是否确定退出军团？"
    : "是否退出军团？";
  askFirst({ text }, LegionPto.rpc_server_legion_operate, Legion_Op.Leave, 0, 0);
}
