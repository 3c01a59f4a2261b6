import { Color, Container, Sprite } from "pixi.js";
import type { Frame } from "../assets/Frame";
import { freeFrame, useFrame } from "../assets/frames";
import { Component } from "../Component";
import { shade } from "../drawing/shading";
import type { Node } from "../Node";

/** Each particle takes a value between the two by chance. */
type Range = [least: number, most: number];
/** A value at a particle's birth and at its end. */
type Course = [first: number, last: number];

interface Particle {
  sprite: Sprite;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
  spin: number;
}

/** Particles that nobody shows at the moment, for all emitters. */
const idle: Particle[] = [];

const DEGREE = Math.PI / 180;

const between = ([least, most]: Range) => least + (most - least) * Math.random();

/** Lets many small pictures fly from the node's place: sparks, coins, smoke. */
export class Particles extends Component {
  /** Path of the picture with its bundle. */
  picture = "";
  /** Greatest number at a time. */
  count = 30;
  /** New ones a second. */
  rate = 20;
  /** For how many seconds new ones come. */
  seconds = Component.FOREVER;
  /** Seconds that each of them lasts. */
  life: Range = [0.6, 1];
  /** Width and height of the area about the node where they appear. */
  area: [width: number, height: number] = [0, 0];
  /** Direction in which they fly: 0 to the right, 90 up. */
  angle: Range = [0, 360];
  /** Units a second. */
  speed: Range = [50, 100];
  /** What is added to their upward speed each second. */
  gravity = 0;
  /** Degrees a second, counter-clockwise. */
  spin: Range = [0, 0];
  scale: Course = [1, 0];
  /** 0 to 255. */
  opacity: Course = [255, 0];
  /** Colours at birth and at the end, multiplied with the picture's. */
  colors: [first: string, last: string] = ["#FFFFFF", "#FFFFFF"];
  /** Whether they light up what lies behind them. */
  bright = false;
  /** Whether it begins by itself each time that the node appears. */
  auto = true;

  private readonly skin = new Container();
  private frame: Frame | undefined;
  private flying: Particle[] = [];
  private left = 0;
  private due = 0;
  private tints: [Color, Color] = [new Color(), new Color()];

  /** Takes back all particles and begins anew. */
  restart() {
    this.clear();
    this.left = this.seconds;
    this.due = 1;
    this.tints = [new Color(this.colors[0]), new Color(this.colors[1])];
  }

  /** Lets no new ones come; those that fly end as they would. */
  stop() {
    this.left = 0;
  }

  override onLoad() {
    if (this.picture) this.frame = useFrame(this.picture);
    this.node.addSkin(this.skin);
  }

  override onEnable() {
    if (this.auto) this.restart();
  }

  override onDisable() {
    this.clear();
    this.stop();
  }

  override onDestroy() {
    this.node.removeSkin(this.skin);
    this.skin.destroy();
    if (this.frame) freeFrame(this.frame);
  }

  override update(dt: number) {
    if (this.left > 0 && this.frame?.ready) {
      this.left -= dt;
      for (this.due += this.rate * dt; this.due >= 1; this.due--)
        if (this.flying.length < this.count) this.emit(this.frame);
    }
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const particle = this.flying[i];
      particle.age += dt;
      if (particle.age < particle.life) this.move(particle, dt);
      else {
        this.retire(particle);
        this.flying[i] = this.flying[this.flying.length - 1];
        this.flying.pop();
      }
    }
  }

  private emit({ texture }: Frame) {
    const particle = idle.pop() ?? {
      sprite: new Sprite({ anchor: 0.5 }),
      age: 0,
      life: 0,
      speedX: 0,
      speedY: 0,
      spin: 0,
    };
    const angle = between(this.angle) * DEGREE;
    const speed = between(this.speed);
    const [width, height] = this.area;
    particle.age = 0;
    particle.life = between(this.life);
    particle.speedX = Math.cos(angle) * speed;
    particle.speedY = Math.sin(angle) * speed;
    particle.spin = between(this.spin) * DEGREE;
    particle.sprite.texture = texture;
    shade(particle.sprite, "light", Number(this.bright));
    particle.sprite.rotation = 0;
    particle.sprite.position.set((Math.random() - 0.5) * width, (Math.random() - 0.5) * height);
    this.skin.addChild(particle.sprite);
    this.flying.push(particle);
  }

  private move(particle: Particle, dt: number) {
    const { sprite } = particle;
    const share = particle.age / particle.life;
    const [first, last] = this.tints;
    const at = (from: number, to: number) => from + (to - from) * share;
    particle.speedY += this.gravity * dt;
    // The drawing library's y runs down, and so do its angles.
    sprite.x += particle.speedX * dt;
    sprite.y -= particle.speedY * dt;
    sprite.rotation -= particle.spin * dt;
    sprite.scale.set(at(...this.scale));
    sprite.alpha = at(...this.opacity) / 255;
    sprite.tint =
      (Math.round(at(first.red, last.red) * 255) << 16) |
      (Math.round(at(first.green, last.green) * 255) << 8) |
      Math.round(at(first.blue, last.blue) * 255);
  }

  private retire(particle: Particle) {
    this.skin.removeChild(particle.sprite);
    idle.push(particle);
  }

  private clear() {
    for (const particle of this.flying) this.retire(particle);
    this.flying.length = 0;
  }
}

/** Begins all particles on this node and below anew: for an effect that is used again. */
export function restartParticles(node: Node) {
  for (const particles of node.getComponentsInChildren(Particles)) particles.restart();
}
