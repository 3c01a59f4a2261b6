import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { EventName } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";

/** Base of the popups of the offers: a painted head, and below it what `show` draws anew on each of its events. */
export abstract class OfferView extends Popup {
  @BindView(SpriteExtends) protected imgScene!: SpriteExtends;

  /** What changes the offer. */
  protected abstract readonly events: EventName[];

  override onEnable() {
    hear(this, this.show, ...this.events);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.show();
  }

  /** Draws the offer as it stands. */
  protected abstract show(): void;

  /** Puts a painting of the activities' folder into the head. */
  protected paint(name: string) {
    this.imgScene.loadSpriteFrame(`${UrlConfig.ACTIVITY_PATH}/${name}`);
  }
}
