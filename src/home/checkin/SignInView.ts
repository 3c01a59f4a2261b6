/*
 * Draws the week from CheckinPto when the popup is initialised and again on each SIGN_UPDATE. A
 * press on a cell only sends the request; the server's answer changes CheckinPto and so brings the
 * new picture.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CheckinPto } from "./CheckinPto";
import { SignInItem } from "./SignInItem";
import { signWeek } from "./signWeek";

/** The week of daily check-ins. */
export class SignInView extends Popup {
  @BindView(SpriteExtends) private topImg!: SpriteExtends;
  /** Holds a cell for each day; the last one is the first day. */
  @BindView() private signIn!: Node;

  override onLoad() {
    super.onLoad();
    // A picture takes the title's place.
    this.bg.setTitle("");
  }

  override onEnable() {
    hear(this, this.showWeek, EventConfig.SIGN_UPDATE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.showWeek();
  }

  private showWeek() {
    this.topImg.loadSpriteFrame(
      CheckinPto.isNewbie ? "img_signin01_title01" : "img_signin01_title02",
      UrlConfig.ACTIVITY_ATLAS,
    );
    // Day 0 belongs to the last child, so with seven cells child 6 comes first. toReversed copies,
    // which leaves the node's own order alone.
    const cells = this.signIn.children.toReversed();
    // The number of cells sets the length of the week. Before the server has told, the total is
    // −1, which matches no day, so every cell is NOT_YET.
    const states = signWeek(CheckinPto.total, CheckinPto.maySign, cells.length);
    cells.forEach((cell, day) => {
      cell.getComponent(SignInItem)?.updateData(day, states[day]);
    });
  }
}
