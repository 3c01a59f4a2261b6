import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Signs of a title that leaves no room for its ornaments, and what lies beside a title with and without them. */
const LONG = 6;
const BESIDE = 400;
const BESIDE_LONG = 200;

/** Frame of a popup: title, close control, ground, and room for content above and below the line. */
export class CommonPopupBg1 extends BaseComponent {
  @BindView(Label) private title!: Label;
  @BindView() private nodeTitle!: Node;
  @BindView() private wingLeft!: Node;
  @BindView() private wingRight!: Node;
  @BindView(Button) private btnClose!: Button;
  @BindView(SpriteExtends) private ground!: SpriteExtends;
  @BindView() private cover!: Node;
  @BindView() private topLine!: Node;
  @BindView() private nodeTop!: Node;
  @BindView() private nodeContent!: Node;

  private onClose: (() => void) | undefined;

  override onClickHandler(button: Button) {
    if (button !== this.btnClose) return;
    playClick();
    this.onClose?.();
  }

  /** What the close control does. */
  setCloseCallBack(handler: () => void, target: object) {
    this.onClose = () => handler.call(target);
  }

  /** Shows the close control or takes it away. */
  showClose(show: boolean) {
    this.btnClose.node.active = show;
  }

  /** An empty title takes its ornaments away. */
  setTitle(words: string) {
    this.title.text = words;
    this.nodeTitle.active = words !== "";
    const isLong = words.length > LONG;
    this.title.fit = this.node.width - (isLong ? BESIDE_LONG : BESIDE);
    for (const wing of [this.wingLeft, this.wingRight]) wing.active = !isLong;
  }

  /** Another picture as the popup's ground. */
  setCustomBgImage(path: string, atlas?: string) {
    this.ground.loadSpriteFrame(path, atlas);
  }

  setContent(node: Node) {
    this.nodeContent.addChild(node);
  }

  setTopContent(node: Node) {
    this.nodeTop.addChild(node);
  }

  getNodeContent() {
    return this.nodeContent;
  }

  getTopNodeContent() {
    return this.nodeTop;
  }

  changeBGCoverImg(show: boolean) {
    this.cover.active = show;
  }

  changeTopLineCover(show: boolean) {
    this.topLine.active = show;
  }

  changeBGStatus(show: boolean) {
    this.ground.node.active = show;
  }
}
