import { Component } from "@/engine/Component";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { EffectPlace } from "../cells/EffectPlace";

const CAMPS = ["wei", "shu", "wu", "qun"];

/** The effect on the marks of a camp whose bonus holds; with "_2" behind it, that of a team of this camp alone. */
export const campEffect = (home: number) => `tx_ui_zr_duiwu_tips_${CAMPS[home - 1]}`;

/** A row of gems, one for each general of a camp. */
export class CampMarks extends Component {
  /** Shows so many gems of this camp, glowing if their bonus holds. */
  show(home: number, count: number, isLit: boolean) {
    this.node.children.forEach((mark, i) => {
      mark.active = i < count;
      mark.getComponent(SpriteExtends)?.loadSpriteFrame(`img_camp_drop0${home}`, UrlConfig.GENERAL_ATLAS);
      mark.getComponentInChildren(EffectPlace)?.show(mark.active && isLit && campEffect(home));
    });
  }
}
