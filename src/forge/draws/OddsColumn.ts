import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import { onInk, tintOf } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getQualityColor, getQualityName } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";

/** Width and place of the present odds: beside the coming ones, and alone. */
export const BESIDE = { width: 320, x: -165 };
export const ALONE = { width: 646, x: 0 };

/** Units between a row's ends and its letters. */
const PADDING = 14;
const CERTAIN = 10_000;

/** The chances of the nine qualities, one row each, with a bar as long as the chance. */
export class OddsColumn extends Component {
  /** Shows chances in ten-thousandths, in rows of this width; with those of `before` only what is different. */
  show(chances: number[], width: number, before?: number[]) {
    for (const [i, row] of this.node.children.entries()) {
      const [ground, bar, name, rate, arrow] = row.children;
      const [chance, colour] = [chances[i] ?? 0, getQualityColor(i + 1)];
      const change = before ? chance - before[i] : 0;
      const tint = tintOf(colour);
      Object.assign(ground, { width, tint });
      Object.assign(bar, { x: -width / 2, width: (width * chance) / CERTAIN, tint, active: chance > 0 });
      name.x = PADDING - width / 2;
      Object.assign(name.getComponent(Label)!, { text: `${getQualityName(i + 1)}色`, color: colour });
      rate.x = width / 2 - PADDING - (before ? arrow.width + 6 : 0);
      Object.assign(rate.getComponent(Label)!, {
        text: before && !change ? "" : `${chance / 100}%`,
        color: change ? (change > 0 ? onInk.gain : "#fe4e37") : "#FFFFFF",
      });
      Object.assign(arrow, { x: (width - arrow.width) / 2 - PADDING, active: change !== 0 });
      arrow
        .getComponent(SpriteExtends)!
        .loadSpriteFrame(change > 0 ? "icon_sign_up02" : "icon_sign_down02", UrlConfig.COMMON_ATLAS);
    }
  }
}
