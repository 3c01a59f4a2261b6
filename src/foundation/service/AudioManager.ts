import { forgetClip } from "@/engine/assets/sounds";
import { AudioSource } from "@/engine/components/AudioSource";
import type { Node } from "@/engine/Node";
import { AUDIO_BUNDLE } from "./BundlePath";

const pathOf = (clip: string) => `${AUDIO_BUNDLE}/${clip}`;

/** All sound of the game: one piece of music, sounds that play once, and looped sounds that belong to somebody. */
export class AudioManager {
  /** The one service of the run. */
  static readonly ins = new AudioManager();

  private node: Node | undefined;
  private music: AudioSource | undefined;
  private sounds: AudioSource | undefined;
  /** Looped sounds, by owner and clip. */
  private loops = new Map<string, AudioSource>();
  /** Sources of looped sounds that have ended. */
  private idle: AudioSource[] = [];

  private musicOn = true;
  private soundOn = true;
  private paused = false;

  /** Gives the service the node that carries its sources. Before, nothing sounds. */
  init(node: Node) {
    this.node = node;
    this.music = node.addComponent(AudioSource);
    this.sounds = node.addComponent(AudioSource);
    this.loops.clear();
    this.idle = [];
  }

  /** Lets this music take the place of the one before; music that was chosen already stays as it is, also paused. */
  playMusic(clip: string | undefined, loop: boolean) {
    const { music } = this;
    if (!clip || !music || music.clip === pathOf(clip)) return;
    // Switched off, the music keeps its last piece; without one, a player who switches it on would hear nothing.
    if (!this.musicOn && music.clip) return;
    music.clip = pathOf(clip);
    music.loop = loop;
    if (this.musicOn) music.play();
  }

  /** Pauses the music if it is this one. */
  pauseMusic(clip: string) {
    if (this.music?.clip === pathOf(clip)) this.music.pause();
  }

  /** Stops the music if it is this one. */
  stopMusic(clip: string) {
    if (this.music?.clip === pathOf(clip)) this.music.stop();
  }

  /** Plays a sound once, over all others; without a name none. */
  playSound(clip: string | undefined) {
    if (clip && this.soundOn && !this.paused) this.sounds?.playOnce(pathOf(clip));
  }

  /** Repeats a sound until its owner stops it. */
  playLoopSound(owner: string, clip: string | undefined) {
    if (!clip || !this.soundOn || this.paused || !this.node) return;
    const key = `${owner}&&${clip}`;
    const source = this.loops.get(key) ?? this.idle.pop() ?? this.node.addComponent(AudioSource);
    this.loops.set(key, source);
    source.clip = pathOf(clip);
    source.loop = true;
    source.play();
  }

  /** Ends `playLoopSound`. */
  stopLoopSound(owner: string, clip: string | undefined) {
    const key = `${owner}&&${clip}`;
    const source = this.loops.get(key);
    if (!source) return;
    source.stop();
    this.loops.delete(key);
    this.idle.push(source);
  }

  /** Ends all sounds but the music. */
  stopAllSound() {
    for (const source of this.loops.values()) source.stop();
    this.idle.push(...this.loops.values());
    this.loops.clear();
    this.sounds?.stop();
  }

  /** The player's switch for music. */
  setMusicStatus(on: boolean) {
    this.musicOn = on;
    if (on) this.music?.play();
    else if (this.music?.isPlaying) this.music.stop();
  }

  /** The player's switch for sounds; those that play already go on. */
  setSoundStatus(on: boolean) {
    this.soundOn = on;
  }

  /** Makes room for the sound of an advertisement. */
  pauseGameSound() {
    this.music?.pause();
    this.paused = true;
  }

  /** Ends `pauseGameSound`. */
  resumeGameSound() {
    // The player may have switched the music off while it rested.
    if (this.musicOn && this.music?.isPaused) this.music.play();
    this.paused = false;
  }

  /** Lets go of clips that will not be needed soon. */
  clearClipCache(clips: string[]) {
    for (const clip of clips) forgetClip(pathOf(clip));
  }

  /** Volume of music and single sounds, 0 to 1. */
  setVolume(volume: number) {
    const level = Math.max(0, Math.min(1, volume));
    for (const source of [this.music, this.sounds]) if (source) source.volume = level;
  }
}
