import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { ActivityEntry } from "./ActivityEntry";

/** Seconds between two flashes of an offer that will not last. */
const FLASH = 5;
/** Height of an entry, and what a countdown adds to it. */
const HEIGHT = 112;
const TIME = 26;

/** A round button of the activity menu, with a countdown if it has an end. */
export class ButtonItem extends ListItem {
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(SpineExtends) private activitySp!: SpineExtends;
  @BindView(CountdownLabel) private timeLabel!: CountdownLabel;
  @BindView(Label) private label!: Label;
  @BindView() private red!: Node;

  /** The entry that it shows; the guide finds it by this. */
  _info: ActivityEntry | undefined;

  /** Shows an entry with the red dots of these paths; grey means that its feature is still locked. */
  updateData(entry: ActivityEntry, dots: (string | undefined)[] = [], gray = false) {
    const { btnName, btnImg, unLock, time = 0 } = entry;
    this._info = entry;
    if (unLock) this.turn(1, btnName);
    // The folding entry alone has no feature: its arrow points to the edge into which the others go.
    this.img.node.scaleX = unLock ? 1 : -1;
    showDot(this.red, ...dots);
    this.img.gray = gray;
    this.img.loadSpriteFrame(btnImg, UrlConfig.ARRAY_ATLAS);
    this.unschedule(this.flash);
    const isRunning = time > ServerTime.now();
    this.showTime(isRunning);
    if (isRunning) this.timeLabel.countTo(time, () => this.showTime(false));
    else this.timeLabel.stop();
    if (isRunning && unLock === UnLockConfig.XSTSLB) this.schedule(this.flash, FLASH, undefined, 0);
  }

  /** Mirrors the picture with −1, but never the caption. */
  turn(scaleX: 1 | -1, caption: string) {
    // A pressed entry keeps how far it has given way.
    this.node.scaleX = scaleX * Math.abs(this.node.scaleX);
    this.label.node.scaleX = scaleX;
    this.label.text = caption;
  }

  private showTime(isRunning: boolean) {
    this.timeLabel.node.active = isRunning;
    // The caption makes room for the time between it and the picture.
    this.node.height = HEIGHT + (isRunning ? TIME : 0);
    this.label.node.y = this.timeLabel.node.y - (isRunning ? TIME : 0);
    if (!isRunning) {
      this.unschedule(this.flash);
      this.activitySp.node.active = false;
    }
  }

  private flash = () => {
    this.activitySp.node.active = true;
    this.activitySp.play("2");
  };
}
