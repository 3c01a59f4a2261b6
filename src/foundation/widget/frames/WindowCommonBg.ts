import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** What stands above a result's ribbon: a cauldron, a drum, a cracked shield, a tablet of office. */
export type Crest = "gain" | "win" | "defeat" | "levelUp";

const KIT = "common/atlas/kit";
/** Seconds before the first star lands, and between two. */
const FIRST_STAR = 0.4;
const NEXT_STAR = 0.22;

/** Frame of every gain, win and level-up: a crest, a ribbon with the title, a scroll. */
export class WindowCommonBg extends BaseComponent {
  @BindView(SpriteExtends) private imgTitle!: SpriteExtends;
  @BindView(SpriteExtends) private imgCrest!: SpriteExtends;
  @BindView(SpriteExtends) private ribbon!: SpriteExtends;
  @BindView(SpriteExtends) private sheet!: SpriteExtends;
  @BindView(SpriteExtends) private rollerLeft!: SpriteExtends;
  @BindView(SpriteExtends) private rollerRight!: SpriteExtends;
  @BindView() private light!: Node;
  @BindView() private confetti!: Node;
  @BindView() private crestStars!: Node;
  @BindView(Button) protected btnClose!: Button;
  /** The line that says how to leave leaves, too. */
  @BindView(Button) protected lblTips!: Button;

  /** Crest and title to begin with; later `setCrest` and `setTitleImg` change them. */
  crest: Crest = "gain";
  title = "";

  private onClose: (() => void) | undefined;

  override onLoad() {
    this.dress();
  }

  /** Writes on the ribbon: the name of a title picture ("img_js_txt01" is 恭喜获得), or the words themselves. */
  setTitleImg(picture: string) {
    this.title = picture;
    this.dress();
  }

  /** Shows another crest; a defeat turns the whole frame to ink and iron. */
  setCrest(crest: Crest) {
    this.crest = crest;
    this.dress();
  }

  /** Lets so many of three stars land above the crest, one by one; without a number there are none. */
  setStars(count?: number) {
    this.crestStars.active = count !== undefined;
    this.crestStars.children.forEach(({ children: [star] }, i) => {
      stopTweens(star);
      Object.assign(star, { active: i < (count ?? 0), scale: 2.4, opacity: 0 });
      tween(star)
        .delay(FIRST_STAR + i * NEXT_STAR)
        .to(0.16, { scale: 1, opacity: 255 }, ease.quadIn)
        .start();
    });
  }

  /** What a touch beside the content does. */
  setCloseCallBack(handler: () => void, target: object) {
    this.onClose = () => handler.call(target);
  }

  override onClickHandler() {
    if (!this.onClose) return;
    playClick();
    this.onClose();
  }

  private dress() {
    // Its view may speak to it before it has found its nodes.
    if (!this.ribbon) return;
    const { crest, title } = this;
    const look = crest === "defeat" ? "_dull" : "";
    this.imgCrest.picture = `${KIT}/result_${crest}`;
    this.ribbon.picture = `${KIT}/ribbon${look}`;
    this.sheet.picture = `${KIT}/scroll${look}`;
    for (const roller of [this.rollerLeft, this.rollerRight]) roller.picture = `${KIT}/roller${look}`;
    this.imgTitle.loadSpriteFrame(title, `ui/ribbon${look}`);
    this.light.active = crest !== "defeat";
    this.confetti.active = crest === "win";
  }
}
