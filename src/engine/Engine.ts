import "pixi.js/unsafe-eval";
import { Container } from "pixi.js";
import { type Clock, deviceClock } from "./Clock";
import type { Point } from "./geometry";
import { guarded } from "./guarded";
import { LifeCycle } from "./LifeCycle";
import type { Node } from "./Node";
import { Screen } from "./Screen";
import { LATEST } from "./touch/Ground";
import { TouchScreen } from "./touch/TouchScreen";

/** Steps a second, whatever the display does. */
const RATE = 60;
/** Share of a step that has to have passed for it to be due. */
const GRACE = 0.75;
/** Seconds that no eye sees. */
const HAIR = 0.001;
/** A page that was away for longer goes on from where it was instead of catching up. */
const MOST_STEPS_A_FRAME = 8;

/** The one engine of the page: its scene, its clock and its loop. */
export class Engine {
  clock: Clock = deviceClock;
  readonly life = new LifeCycle();
  readonly screen = new Screen();
  readonly touches = new TouchScreen(() => this.scene);
  /** Root of all that is shown; the centre of the screen is its origin. */
  scene!: Node;

  /** Script time of the last frame in milliseconds. */
  frameMs = 0;

  private readonly stage = new Container();
  private steppers: ((dt: number) => void)[] = [];
  private drawers: (() => void)[] = [];
  private behind = 0;
  private last = 0;

  /** Opens the picture in the page's element and lets time run. */
  async start(holder: HTMLElement) {
    this.screen.onResize = () => {
      this.fitScene();
      // The display would show the empty picture until the next frame, and flicker while a window's edge is dragged.
      this.draw();
    };
    const canvas = await this.screen.open(holder);
    this.listen(canvas);
    const frame = () => {
      requestAnimationFrame(frame);
      this.frame();
    };
    // Time counts from a beat of the display on, which keeps later beats far from the border between two steps.
    requestAnimationFrame(() => {
      this.last = this.clock.now();
      requestAnimationFrame(frame);
    });
  }

  /** Makes this node the scene in place of the old one, which is destroyed. */
  run(scene: Node) {
    const old = this.scene as Node | undefined;
    this.scene = scene;
    this.stage.addChild(scene.container);
    this.fitScene();
    this.life.activate(scene);
    old?.destroy();
  }

  /** Calls the function at every step, before the components. */
  onStep(stepper: (dt: number) => void) {
    this.steppers.push(stepper);
  }

  /** Calls the function before each picture is drawn. */
  onDraw(drawer: () => void) {
    this.drawers.push(drawer);
  }

  /** One frame of the display: as many steps as fit into the time that has passed, then one picture if there were any. */
  frame() {
    const began = performance.now();
    const now = this.clock.now();
    // An exchanged clock may begin earlier than the old one was.
    const passed = Math.max(0, now - this.last) / 1000;
    const due = this.behind + passed;
    this.behind = Math.min(due, MOST_STEPS_A_FRAME / RATE);
    const lost = due - this.behind;
    this.last = now;
    // Frames come a little early or late: the grace keeps 60 Hz displays at one step a frame, 120 Hz ones at every other.
    if (this.behind <= GRACE / RATE) return;
    while (this.behind > GRACE / RATE) {
      this.step(1 / RATE);
      this.behind -= 1 / RATE;
    }
    // A display of 59.9 Hz is one of 60: counting its hairs would double a step every few seconds.
    if (Math.abs(this.behind) < HAIR) this.behind = 0;
    const { ground } = this.touches;
    // The player lives through what the game does not make up for.
    ground.time += lost;
    this.draw();
    ground.drawn(this.groundTime(this.clock.now()));
    this.frameMs = performance.now() - began;
  }

  /** One picture of the scene as it is now. */
  draw() {
    for (const drawer of this.drawers) guarded("[engine] a task before the picture", drawer);
    guarded("[engine] the picture", () => this.screen.draw(this.stage));
  }

  /** One step of everything that moves. */
  step(dt: number) {
    this.touches.step(dt);
    for (const stepper of this.steppers) guarded("[engine] a task of the step", () => stepper(dt));
    this.life.step(dt);
  }

  /** @internal */
  fromStage({ x, y }: Point): Point {
    const { width, height } = this.screen.size;
    return { x: x - width / 2, y: height / 2 - y };
  }

  /** @internal */
  toStage({ x, y }: Point): Point {
    const { width, height } = this.screen.size;
    return { x: x + width / 2, y: height / 2 - y };
  }

  private fitScene() {
    const { width, height } = this.screen.size;
    if (!this.scene) return;
    this.scene.container.position.set(width / 2, height / 2);
    this.scene.resize(width, height);
  }

  /** A moment of the engine's clock, which counts milliseconds, in the ground's seconds. */
  private groundTime(moment: number) {
    return this.touches.ground.time + this.behind + (moment - this.last) / 1000;
  }

  /** When the player did it, in the ground's seconds. */
  private timeOf({ timeStamp }: Event) {
    const now = this.clock.now();
    // An exchanged clock may count from another moment than events do.
    return this.groundTime(Math.abs(now - timeStamp) < LATEST * 1000 ? timeStamp : now);
  }

  private listen(canvas: HTMLCanvasElement) {
    const { touches } = this;
    const point = (event: MouseEvent) => this.screen.fromPage(event.clientX, event.clientY);
    // Some phones take a finger away for a gesture of their own, and never say so.
    const forget = () => {
      for (const { id } of touches.down) touches.cancel(id);
    };
    document.addEventListener("visibilitychange", forget);
    canvas.addEventListener("pointerdown", (event) => {
      // Only the main button of a mouse is a finger.
      if (event.button !== 0) return;
      // The first finger on the glass: no other one can still be there.
      if (event.isPrimary) forget();
      canvas.setPointerCapture(event.pointerId);
      touches.begin(event.pointerId, point(event), this.timeOf(event));
    });
    canvas.addEventListener("pointermove", (event) =>
      touches.move(event.pointerId, point(event), this.timeOf(event)),
    );
    canvas.addEventListener("pointerup", (event) =>
      touches.end(event.pointerId, point(event), this.timeOf(event)),
    );
    canvas.addEventListener("pointercancel", (event) => touches.cancel(event.pointerId));
    canvas.addEventListener(
      "wheel",
      (event) => {
        event.preventDefault();
        this.touches.wheel(point(event), { x: -event.deltaX, y: event.deltaY });
      },
      { passive: false },
    );
    canvas.addEventListener("contextmenu", (event) => event.preventDefault());
  }
}

/** The engine of this page. */
export const engine = new Engine();
