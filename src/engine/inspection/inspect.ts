import { heldPictures, textureCount } from "../assets/frames";
import { Button } from "../components/Button";
import { EditBox } from "../components/EditBox";
import { Label } from "../components/Label";
import { RichText } from "../components/RichText";
import { Sprite } from "../components/Sprite";
import { engine } from "../Engine";
import { Node } from "../Node";
import { Touchable } from "../touch/Touchable";
import { tweenCount } from "../tween";
import { type Sight, sights } from "./sights";

/**
 * What tests, tools and people in the console learn of the running client. Importing this file begins to count draw
 * calls, so release builds leave it out.
 */

export interface VisibleNode {
  path: string;
  name: string;
  /** What is written on it; empty without a text. */
  text: string;
  /** Path of its picture; empty without one. */
  picture: string;
  /** Class names of its components. */
  components: string[];
  /** Left, top, width and height in page pixels, without what a mask cuts off. */
  rect: [number, number, number, number];
  /** Whether it is a button that can be pressed. */
  enabled: boolean;
  /** Whether it has stood there long enough for a touch to count. */
  settled: boolean;
}

/** What a player can see now, in drawing order. */
export const visibleNodes = (): VisibleNode[] => sights().map(describe);

/** What is written on a node and below it, each text behind its path, also where something covers it. */
export function textsOf(node: Node): string[] {
  if (!node.active || node.opacity < 1) return [];
  const text = wordsOn(node);
  return [...(text ? [`${node.path} ${text}`] : []), ...node.children.flatMap(textsOf)];
}

const wordsOn = (node: Node) =>
  (node.getComponent(EditBox) ?? node.getComponent(RichText) ?? node.getComponent(Label))?.text ?? "";

function describe({ node, seen }: Sight): VisibleNode {
  const button = node.getComponent(Button);
  return {
    path: node.path,
    name: node.name,
    text: wordsOn(node),
    picture: node.getComponent(Sprite)?.picture ?? "",
    components: node.components.map((component) => component.constructor.name),
    rect: engine.screen.toPage(seen),
    enabled: button ? button.enabled && button.interactable : false,
    settled: engine.touches.ground.isFirmAt({ x: seen.x + seen.width / 2, y: seen.y + seen.height / 2 }),
  };
}

/** How much there is of everything that costs. */
export function stats() {
  return {
    nodes: Node.count,
    textures: textureCount(),
    pictures: heldPictures().length,
    textTextures: engine.screen.textTextures,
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
