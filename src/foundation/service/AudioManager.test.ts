/*
 * Checks AudioManager with real AudioSource components on a scene that is new for each test. The
 * tests switch, pause and stop through the manager, then search the scene for the sources that
 * play and compare their clips, in scene order, with what should be heard.
 */
import { beforeEach, expect, test } from "vitest";
import { AudioSource } from "@/engine/components/AudioSource";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { AudioManager } from "./AudioManager";

let audio: AudioManager;
const sources = () => engine.scene.getComponentsInChildren(AudioSource);
const playing = () =>
  sources()
    .filter((source) => source.isPlaying)
    .map((source) => source.clip);

beforeEach(() => {
  engine.run(new Node("scene"));
  audio = new AudioManager();
  audio.init(engine.scene);
});

test("one piece of music at a time: the one asked for last, and none that the player has switched off", () => {
  // No clip has come yet: whatever plays here is what will be heard once it has.
  audio.playMusic("home", true);
  audio.playMusic("battle", true);
  expect(playing()).toEqual(["audio/battle"]);
  audio.setMusicStatus(false);
  expect(playing()).toEqual([]);
  // Ignored, since the music is off and a piece is already chosen; switching it on brings back
  // battle.
  audio.playMusic("home", true);
  audio.setMusicStatus(true);
  expect(playing()).toEqual(["audio/battle"]);
  audio.pauseMusic("home");
  audio.pauseMusic("battle");
  // Battle is still the chosen clip, so asking for it again returns early and leaves it paused.
  audio.playMusic("battle", true);
  expect(playing()).toEqual([]);
});

test("a player who comes with the music off hears that of the screen as soon as it is on", () => {
  audio.setMusicStatus(false);
  audio.playMusic("home", true);
  expect(playing()).toEqual([]);
  audio.setMusicStatus(true);
  expect(playing()).toEqual(["audio/home"]);
});

test("looped sounds belong to their owners; the music outlives them", () => {
  audio.playMusic("battle", true);
  audio.playLoopSound("tower", "fire");
  audio.playLoopSound("tower", "fire");
  audio.playLoopSound("gate", "fire");
  expect(playing()).toEqual(["audio/battle", "audio/fire", "audio/fire"]);
  audio.stopLoopSound("tower", "fire");
  audio.stopLoopSound("tower", "rain");
  audio.playLoopSound("gate", "rain");
  // Rain takes over the source that the tower's fire gave up, which lies before the gate's.
  expect(playing()).toEqual(["audio/battle", "audio/rain", "audio/fire"]);
  // One source for music, one for single sounds, two for loops.
  expect(sources()).toHaveLength(4);
  audio.stopAllSound();
  audio.pauseGameSound();
  audio.playLoopSound("gate", "rain");
  expect(playing()).toEqual([]);
  audio.resumeGameSound();
  expect(playing()).toEqual(["audio/battle"]);
  audio.pauseGameSound();
  // Paused music is not playing, so it is not stopped here; resuming must look at the switch
  // itself.
  audio.setMusicStatus(false);
  audio.resumeGameSound();
  expect(playing()).toEqual([]);
});
