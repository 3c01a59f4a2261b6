import { Label } from "@/engine/components/Label";
import { restartParticles } from "@/engine/components/Particles";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { NodePool } from "@/engine/NodePool";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { ItemInfo } from "@/home/items/protocol";

/** Seconds from the coins to what they come to. */
const DELAY = 0.8;
/** Where the gains appear, and how far they rise in how many seconds. */
const START = { x: 0, y: 178 };
const RISE = 50;
const SECONDS = 0.5;

/** Coins that fly when magicals are sold, and then what the sale has brought. */
export class SaleBurst extends BaseComponent {
  @BindView() private coinNode!: Node;
  @BindView() private LabelNode!: Node;

  /** Layout of one gain. */
  addNode!: Prefab;

  private _itemInfos: ItemInfo[] = [];
  private readonly _pools = new NodePool();

  override onEnable() {
    EventManager.Instance.on(EventConfig.BOX_SELL_JINBI_MISSION, this.remember, this);
    EventManager.Instance.on(EventConfig.SELL_BOX_ACT, this.play, this);
  }

  override onDisable() {
    EventManager.Instance.removeAll(this);
  }

  override onDestroy() {
    this._pools.clear();
  }

  private remember(items: ItemInfo[]) {
    this._itemInfos = items;
  }

  private play() {
    restartParticles(this.coinNode);
    this.unschedule(this.showGains);
    this.scheduleOnce(this.showGains, DELAY);
  }

  private showGains = () => {
    stopTweens(this.LabelNode);
    this.clear();
    this.LabelNode.position = START;
    for (const { id, amount } of this._itemInfos) {
      const gain = this._pools.take(this.addNode);
      gain.find("addLabel")!.getComponent(Label)!.text = `+${amount}`;
      gain
        .find("resIcon")!
        .getComponent(SpriteExtends)!
        .loadSpriteFrame(...UrlConfig.getItemSmallIconById(id));
      this.LabelNode.addChild(gain);
    }
    tween(this.LabelNode)
      .by(SECONDS, { y: RISE })
      .call(() => this.clear())
      .start();
  };

  private clear() {
    for (const gain of [...this.LabelNode.children]) this._pools.give(gain);
  }
}
