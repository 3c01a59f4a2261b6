import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTodayTime } from "@/foundation/text/DurationText";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import type { MineType } from "@/pve/mine/MineConst";
import { nextOClock } from "@/pve/mine/mineRules";
import type { MineInfo } from "@/pve/mine/protocol";
import { MinePto } from "../MinePto";
import { MineLanes } from "./MineLanes";

/** What the own area and a visited one share: the lanes, the time to the next refresh, the ways on. */
export abstract class MineAreaView extends BaseView {
  @BindView(MineLanes) protected lanes!: MineLanes;
  @BindView(RichText) private lblRefresh!: RichText;
  @BindView(ResItem) private resItem!: ResItem;
  @BindView(Button) private btnRob!: Button;
  @BindView(Button) private btnManager!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnClose!: Button;

  /** Whose area it shows. */
  abstract readonly type: MineType;

  /** Server times in seconds of the next refresh of the public points, and of the next midnight. */
  private refreshTime = 0;
  private dayChange = 0;

  /** The id of the area that it shows. */
  abstract getOwnId(): string;

  /** That area, once the server has told of it. */
  protected abstract get area(): MineInfo | undefined;

  /** The hour of the refresh has come. */
  protected abstract onRefreshHour(): void;

  /** Shows what only this kind of area has. */
  protected abstract showOwner(area: MineInfo): void;

  override onLoad() {
    super.onLoad();
    const [price] = rewardsToArray(Object.values(MinePto.misc.unlockMinerCost)[0]);
    this.resItem.node.active = price !== undefined;
    if (price) this.resItem.setResType(price.id);
    this.resItem.hidePlusBtn();
  }

  override onEnable() {
    hear(this, this.onAreaUpdate, EventConfig.MINE_INFO_UPDATE);
    this.refreshTime = nextOClock(MinePto.misc.refreshTime, ServerTime.now());
    this.dayChange = Math.ceil(getTodayTime(24) / 1000);
    this.loop();
    this.schedule(this.tick, 0.5);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnRob) openView(ViewConfig.MINE_ROB);
    else if (button === this.btnManager) openView(ViewConfig.MINE_MANAGER);
    else if (button === this.btnTips) showRules(TextConfig.MINE);
    else if (button === this.btnClose) this.closeView();
  }

  /** Shows the area, if this is its id. */
  protected onAreaUpdate(areaId: string) {
    const { area } = this;
    if (!area || areaId !== this.getOwnId()) return;
    this.lanes.show(area, this.type);
    this.showOwner(area);
  }

  /** Twice a second. */
  protected loop() {
    const now = ServerTime.now();
    const left = this.refreshTime - now;
    this.lblRefresh.text = `剩余刷新时间：<color=${onInk.gain}>${TimeUtils.CD2StrNum(Math.max(0, left))}</color>`;
    if (left < 0) {
      this.refreshTime = nextOClock(MinePto.misc.refreshTime, now);
      this.onRefreshHour();
    }
    if (now >= this.dayChange) {
      this.dayChange = Math.ceil(getTodayTime(24) / 1000);
      MinePto.rpc_server_mine_info();
    }
  }

  private readonly tick = () => this.loop();
}
