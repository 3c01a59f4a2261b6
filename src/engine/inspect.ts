import { textureCount } from "./assets/frames";
import { Button } from "./components/Button";
import { EditBox } from "./components/EditBox";
import { Label } from "./components/Label";
import { RichText } from "./components/RichText";
import { engine } from "./Engine";
import { extent, wordsOf } from "./extent";
import { overlap, type Rect } from "./geometry";
import { Node } from "./Node";
import { Touchable } from "./touch/Touchable";
import { tweenCount } from "./tween";

/**
 * What tests, tools and people in the console learn of the running client. Importing this file begins to count draw
 * calls, so release builds leave it out.
 */

export interface VisibleNode {
  path: string;
  name: string;
  /** What is written on it; empty without a text. */
  text: string;
  /** Class names of its components. */
  components: string[];
  /** Left, top, width and height in page pixels, without what a mask cuts off. */
  rect: [number, number, number, number];
  /** Whether it is a button that can be pressed. */
  enabled: boolean;
}

/** A node that a player can see. */
interface Sight {
  node: Node;
  /** Its box in the scene. */
  whole: Rect;
  /** What the masks above leave of that box. */
  seen: Rect;
  /** The window of the nearest mask, if there is one. */
  window: Rect | undefined;
}

/** What a player can see now, in drawing order. */
export const visibleNodes = (): VisibleNode[] => sights().map(describe);

/** Texts that are wider than their box, or than the window behind which they lie. */
export const cutTexts = (): string[] =>
  sights()
    .filter(isCut)
    .map(({ node }) => `${node.path} "${wordsOf(node)?.text}"`);

function sights(): Sight[] {
  const found: Sight[] = [];
  const screen = engine.scene.worldBox;
  const visit = (node: Node, window: Rect | undefined) => {
    if (!node.active || !node.renderable || node.opacity < 1) return;
    const whole = node.boxToWorld(extent(node));
    const seen = window ? overlap(whole, window) : whole;
    if (shows(seen) && shows(overlap(seen, screen)) && (seen.width || node.components.length))
      found.push({ node, whole, seen, window });
    if (node.clips && !shows(seen)) return;
    for (const child of node.children) visit(child, node.clips ? seen : window);
  };
  visit(engine.scene, undefined);
  return found;
}

const shows = ({ width, height }: Rect) => width >= 0 && height >= 0;

function isCut({ node, whole, window }: Sight): boolean {
  const words = wordsOf(node);
  if (!words?.text) return false;
  const room = node.width || Number.POSITIVE_INFINITY;
  return words.textWidth > room + 1 || whole.width > (window?.width ?? Number.POSITIVE_INFINITY) + 1;
}

function describe({ node, seen }: Sight): VisibleNode {
  const words = node.getComponent(EditBox) ?? node.getComponent(RichText) ?? node.getComponent(Label);
  const button = node.getComponent(Button);
  return {
    path: node.path,
    name: node.name,
    text: words?.text ?? "",
    components: node.components.map((component) => component.constructor.name),
    rect: engine.screen.toPage(seen),
    enabled: button ? button.enabled && button.interactable : false,
  };
}

/** How much there is of everything that costs. */
export function stats() {
  return {
    nodes: Node.count,
    textures: textureCount(),
    listeners: Touchable.count,
    timers: engine.life.timerCount,
    tweens: tweenCount(),
    /** Of the last whole frame. */
    drawCalls,
    frameMs: engine.frameMs,
  };
}

let drawCalls = 0;
let calls = 0;

function counted<Args extends unknown[]>(draw: (this: WebGL2RenderingContext, ...args: Args) => void) {
  return function (this: WebGL2RenderingContext, ...args: Args) {
    calls++;
    draw.apply(this, args);
  };
}

if (typeof WebGL2RenderingContext !== "undefined") {
  const gl = WebGL2RenderingContext.prototype;
  gl.drawArrays = counted(gl.drawArrays);
  gl.drawElements = counted(gl.drawElements);
  gl.drawArraysInstanced = counted(gl.drawArraysInstanced);
  gl.drawElementsInstanced = counted(gl.drawElementsInstanced);
}

engine.onDraw(() => {
  drawCalls = calls;
  calls = 0;
});
