import { restartParticles } from "@/engine/components/Particles";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RisingGains } from "@/foundation/widget/items/RisingGains";
import type { ItemInfo } from "@/home/items/protocol";

/** Seconds from the coins to what they come to. */
const DELAY = 0.8;
/** Where the gains appear. */
const START = { x: 0, y: 178 };

/** Coins that fly when magicals are sold, and then what the sale has brought. */
export class SaleBurst extends BaseComponent {
  @BindView() private coinNode!: Node;
  @BindView(RisingGains) private LabelNode!: RisingGains;

  private _itemInfos: ItemInfo[] = [];

  override onEnable() {
    EventManager.Instance.on(EventConfig.BOX_SELL_JINBI_MISSION, this.remember, this);
    EventManager.Instance.on(EventConfig.SELL_BOX_ACT, this.play, this);
  }

  private remember(items: ItemInfo[]) {
    this._itemInfos = items;
  }

  private play() {
    restartParticles(this.coinNode);
    this.unschedule(this.showGains);
    this.scheduleOnce(this.showGains, DELAY);
  }

  private showGains = () => this.LabelNode.show(this._itemInfos, START);
}
