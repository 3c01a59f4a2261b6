import { canHear, firstTouch, loadClip, speak, type Voice } from "../assets/sounds";
import { Component } from "../Component";
import { engine } from "../Engine";

/** A clip that starts twice within this many milliseconds would only be louder. */
const SAME_MOMENT_MS = 80;
/** More clips at once than this are noise. */
const MOST_VOICES = 12;

/** Plays one clip that can be paused and stopped, and any number of others once over it. */
export class AudioSource extends Component {
  /** Whether the clip begins anew at its end; counts from the next `play`. */
  loop = false;

  private _clip = "";
  private _volume = 1;
  private state: "stopped" | "playing" | "paused" = "stopped";
  private voice: Voice | undefined;
  /** What `playOnce` began and is still to be heard. */
  private extras = new Set<Voice>();
  /** When each clip of `playOnce` began last, on the engine's clock. */
  private begun = new Map<string, number>();
  /** Seconds into the clip at which it was paused. */
  private rest = 0;

  /** Path of the clip, like "audio/name"; another clip stops the one that plays. */
  get clip() {
    return this._clip;
  }
  set clip(path: string) {
    if (path === this._clip) return;
    this.stop();
    this._clip = path;
  }

  /** 0 to 1. */
  get volume() {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = value;
    if (this.voice) this.voice.volume = value;
  }

  get isPlaying() {
    return this.state === "playing";
  }

  get isPaused() {
    return this.state === "paused";
  }

  /** Plays the clip from its start or from where it was paused; one that plays already just goes on. */
  async play() {
    const { clip } = this;
    if (this.isPlaying || !clip) return;
    this.state = "playing";
    const [sound] = await Promise.all([loadClip(clip), firstTouch]);
    // Meanwhile it may have been stopped, changed or even begun by a second call.
    if (!sound || !this.isPlaying || this.clip !== clip || this.voice) return;
    this.voice = speak(sound, this.volume, () => this.rewind(), this.loop, this.rest);
  }

  pause() {
    if (!this.isPlaying) return;
    this.rest = this.voice?.time ?? this.rest;
    this.silence();
    this.state = "paused";
  }

  /** Ends the clip and all that was played over it. */
  stop() {
    this.silence();
    this.rewind();
    for (const voice of this.extras) voice.stop();
    this.extras.clear();
  }

  /** Plays a clip once, over whatever else sounds, unless it began a moment ago; the oldest of too many ends. */
  async playOnce(clip: string, volume = 1) {
    // Sounds from before the first touch would all come at once with it.
    if (!canHear()) return;
    const now = engine.clock.now();
    if (now - (this.begun.get(clip) ?? Number.NEGATIVE_INFINITY) < SAME_MOMENT_MS) return;
    this.begun.set(clip, now);
    const sound = await loadClip(clip);
    if (!sound || !this.isValid) return;
    if (this.extras.size >= MOST_VOICES) {
      const [oldest] = this.extras;
      oldest.stop();
      this.extras.delete(oldest);
    }
    const voice = speak(sound, volume * this.volume, () => this.extras.delete(voice));
    this.extras.add(voice);
  }

  override onDisable() {
    this.pause();
  }

  override onDestroy() {
    this.stop();
  }

  private rewind() {
    this.voice = undefined;
    this.rest = 0;
    this.state = "stopped";
  }

  private silence() {
    this.voice?.stop();
    this.voice = undefined;
  }
}
