import { restartParticles } from "@/engine/components/Particles";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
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
    hear(this, this.remember, EventConfig.BOX_SELL_JINBI_MISSION);
    hear(this, this.play, EventConfig.SELL_BOX_ACT);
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
