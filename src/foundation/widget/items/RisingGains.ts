import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import type { Point } from "@/engine/geometry";
import { stopTweens, tween } from "@/engine/tween";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { CellRack } from "@/foundation/widget/list/CellRack";

/** How far the gains rise, and in how many seconds. */
const RISE = 50;
const SECONDS = 0.5;

/** What a sale has brought, one line for each item: the lines rise a little and go. */
export class RisingGains extends Component {
  /** Lets these items rise from this place, instead of any that still do. */
  show(items: ItemAmount[], start: Point) {
    stopTweens(this.node);
    this.node.position = start;
    this.fill(items);
    tween(this.node)
      .by(SECONDS, { y: RISE })
      .call(() => this.fill([]))
      .start();
  }

  private fill(items: ItemAmount[]) {
    this.getComponent(CellRack)!.show(items, (gain, { id, amount }) => {
      gain.find("addLabel")!.getComponent(Label)!.text = `+${amount}`;
      gain
        .find("resIcon")!
        .getComponent(SpriteExtends)!
        .loadSpriteFrame(...UrlConfig.getItemSmallIconById(id));
    });
  }
}
