/*
 * Keeps head, name, force and two currencies at the top of the home screen in step with the
 * player's data. Events and `onEnable` lead to the same small drawing methods, which read the
 * current values and take nothing from the event. Apart from that it counts quick taps on the
 * name, with a start time and a counter as its only state.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { GameForcePto } from "@/generals/GameForcePto";
import { ItemId } from "@/home/items/ItemId";
import { BasicPto } from "@/home/player/BasicPto";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** So many taps on the name within so many seconds open the developer console. */
const TAPS = 5;
const SECONDS = 2;

/** The top of the home screen: who plays, how strong and how rich. */
export class MainTopView extends BaseComponent {
  @BindView(Button) private btnHead!: Button;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(Label) private playerName!: Label;
  @BindView(Label) private attack!: Label;
  @BindView() private resIcon!: Node;
  @BindView() private headRed!: Node;

  /** Server time in seconds of the first tap on the name, and how many have followed. */
  private clickTime = 0;
  private clickCounts = 0;

  override onLoad() {
    this.playerName.node.touch.on("end", this.onNameTap, this);
    // The way to the friends leads through the player's own page.
    followDot(this, RedDotConfig.FRIEND, this.headRed);
  }

  /**
   * Draws at once besides listening, so the first picture waits for no event.
   */
  override onEnable() {
    hear(this, this.showHead, EventConfig.PLAYER_HEAD_CHANGE);
    hear(this, this.showName, EventConfig.PLAYER_NAME_CHANGE);
    hear(this, this.showForce, EventConfig.FORCE_UPDATE);
    this.showHead();
    // The order of the children decides which currency stands where, and both must exist, as
    // neither is tested.
    const [first, second] = this.resIcon.children;
    first.getComponent(ResItem)?.setResType(ItemId.yuanbao);
    second.getComponent(ResItem)?.setResType(ItemId.jinBi);
    this.showName();
    this.showForce();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnHead) return;
    playClick();
    openView(ViewConfig.SELF_INFO);
  }

  private showHead() {
    this.img.loadHeadSpriteFrame(BasicPto.headUrl);
  }

  private showName() {
    this.playerName.text = BasicPto.playerInfo?.name ?? "";
  }

  private showForce() {
    this.attack.text = getNumberSimplify(GameForcePto.total);
  }

  private onNameTap({ inside }: Touch) {
    if (ClientConfig.isRelease || !inside) return;
    const now = ServerTime.now();
    // The span runs from the first tap of a series, not from the last one. Taps at 0, 0, 1, 1 and
    // 2 seconds open the console, since 2 is not more than `SECONDS`. With the fifth at 3 a new
    // series begins and the count is 1.
    if (now - this.clickTime > SECONDS) {
      this.clickTime = now;
      this.clickCounts = 0;
    }
    this.clickCounts++;
    if (this.clickCounts < TAPS) return;
    // A new series starts here, so the next tap can't open the view a second time.
    this.clickTime = now;
    this.clickCounts = 0;
    openView(ViewConfig.DEBUG);
  }
}
