import { Button } from "@/engine/components/Button";
import { Graphics } from "@/engine/components/Graphics";
import { engine } from "@/engine/Engine";
import { contains, type Point, type Rect } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { tween } from "@/engine/tween";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GuideType } from "../GuideConfig";
import type { GuideRow } from "../rows";

/** Radius of the hole's corners. */
const CORNER = 16;
/** Units from the tip of the finger to the end of the hand. */
const HAND = 140;
/** Units by which the tip of the finger reaches into the button: further in, the hand would hide the caption. */
const TIP = 12;
/** Seconds for which a triumph belongs to the player alone, and in which the finger then appears. */
const PRIDE = 1;
const APPEAR = 0.2;
/** Touches that may go through without pressing the button. */
const TRIES = 3;

function appearLate(sign: Node) {
  sign.opacity = 0;
  tween(sign).delay(PRIDE).to(APPEAR, { opacity: 255 }).start();
}

const rootOf = (node: Node): Node => (node.parent ? rootOf(node.parent) : node);

/**
 * The finger that taps on the button to press, and follows it. Where a feature is introduced, everything else lies in
 * the dark and hears no touch.
 */
export class GuideFingerView extends BaseComponent {
  /** The dark cover; what is drawn here is the hole in it. */
  @BindView(Graphics) private guideMask!: Graphics;
  @BindView() private dark!: Node;
  /** The line around the hole. */
  @BindView(Graphics) private edge!: Graphics;
  @BindView(SpineExtends) private finger!: SpineExtends;

  /** Whose finger it is; the view manager asks for it. */
  guideType = GuideType.Mission;
  /** Called when the button has gone. */
  onLost: () => void = () => {};
  /** Called when the player's touches do not reach the button, as when something lies over it. */
  onDeaf: () => void = () => {};
  /** Called when the button hides, and the finger with it, and when both are back. */
  onHide: (hidden: boolean) => void = () => {};

  private button!: Node;
  private offset: Point = { x: 0, y: 0 };
  private place: Point | undefined;
  private tries = 0;

  /** Points at a button in the way that the step's row asks for; a triumph stays in the light. */
  showFinger(
    button: Node,
    { fingerOffset: [x, y] = [0, 0], rotation, animation }: GuideRow,
    type: GuideType,
    isTriumph = false,
  ) {
    this.button = button;
    this.offset = { x, y };
    this.guideType = type;
    const isStrict = type === GuideType.SysOpen;
    this.guideMask.node.active = isStrict;
    this.edge.node.active = isStrict;
    if (isStrict) this.node.touch.on("start", this.filter, this);
    this.finger.node.angle = Number(rotation) || 0;
    this.finger.play(animation === 2 ? "clickclick2" : "clickclick1", true);
    this.dark.active = !isTriumph;
    if (isTriumph) for (const sign of [this.edge.node, this.finger.node]) appearLate(sign);
    this.update();
  }

  /** Moves finger and hole to this point of the guide's layer. */
  setPosition({ x, y }: Point) {
    if (x === this.place?.x && y === this.place.y) return;
    this.place = { x, y };
    const { width, height } = this.target;
    // The hand lies below the button; where there is no room it comes from above, at the end that hides least.
    const reach = Math.max(0, height / 2 - TIP);
    const scaleY = y - reach < HAND - this.node.height / 2 ? -1 : 1;
    const end = scaleY < 0 ? Math.max(0, width / 2 - TIP) : 0;
    const room = this.node.width / 2 - HAND;
    // A row as wide as the screen has no room for the hand at either end, so there it lies within.
    const scaleX = x + end > room && x - end >= -room ? -1 : 1;
    Object.assign(this.finger.node, {
      x: scaleX < 0 ? x - end : Math.min(x + end, room),
      y: y - scaleY * reach,
      scaleX,
      scaleY,
    });
    const draw = (shape: Graphics) =>
      shape.clear().roundRect(x - width / 2, y - height / 2, width, height, CORNER);
    draw(this.guideMask).fill();
    draw(this.edge).stroke(4, "#FFF0A8");
  }

  override update() {
    if (rootOf(this.button) !== engine.scene) {
      this.onLost();
      return;
    }
    // A task's finger does not urge the player to press what cannot be pressed.
    const isSeen =
      this.button.activeInHierarchy && (this.guideType === GuideType.SysOpen || !this.isDisabled);
    if (isSeen !== this.node.renderable) {
      this.node.renderable = isSeen;
      this.onHide(!isSeen);
    }
    const { x, y, width, height } = this.target;
    this.setPosition(this.node.toLocal({ x: x + width / 2, y: y + height / 2 }));
  }

  private get isDisabled() {
    return this.button.getComponent(Button)?.interactable === false;
  }

  /** The part of the screen that is to be touched. */
  private get target(): Rect {
    const { x, y, width, height } = this.button.worldBox;
    return { x: x + this.offset.x, y: y + this.offset.y, width, height };
  }

  private filter(touch: Touch) {
    const isHit = contains(this.target, touch.point);
    console.log(isHit ? "命中目标节点，放行" : "未命中目标节点，拦截");
    // A button that cannot be pressed must not hold the player.
    if (!isHit && !this.isDisabled) return;
    touch.pass();
    // A press would have taken the finger away.
    if (++this.tries > TRIES) this.onDeaf();
  }
}
