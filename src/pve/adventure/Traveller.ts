import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BasicPto } from "@/home/player/BasicPto";

/** Seconds of the way, and of each step of the blinking at its end. */
const WAY = 0.5;
const BLINK = 0.2;

/** The player's figure on the map. */
export class Traveller extends BaseComponent {
  @BindView(SpriteExtends) private figure!: SpriteExtends;
  @BindView() private light!: Node;

  /** Hurries from one node to another, blinks there and is gone; it arrives also when its picture does not. */
  hurry(from: Node, to: Node | undefined, onArrived: () => void) {
    const row = tableRow<{ avatar: string }>(
      TableConfig.INFO_PLAYER_AVATAR,
      BasicPto.playerInfo?.avatar ?? "",
    );
    if (!row || !to) return onArrived();
    const { node, light } = this;
    const figure = this.figure.node;
    const [start, goal] = [from.toNode(node), to.toNode(node)];
    stopTweens(figure);
    Object.assign(figure, {
      ...start,
      active: true,
      opacity: 255,
      scaleX: Math.sign(goal.x - start.x || 1) * figure.scaleY,
    });
    Object.assign(light, { ...goal, active: true });
    this.figure.loadSpriteFrame(`${UrlConfig.GENERAL_BIG_IMG}/${row.avatar.replace("head", "body")}`);
    const journey = tween(figure).to(WAY, goal, ease.sineOut);
    for (const opacity of [0, 255, 0, 255]) journey.to(BLINK, { opacity });
    journey
      .delay(BLINK)
      .call(() => {
        figure.active = false;
        light.active = false;
        onArrived();
      })
      .start();
  }
}
