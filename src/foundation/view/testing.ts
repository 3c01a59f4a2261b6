import { onTestFinished, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewEntry, type ViewParams } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import waitingCover from "../../../assets/common/prefab/watting_cover_view.prefab";
import { ViewManager } from "./ViewManager";

/**
 * An empty scene with the view manager, the tables and words that can be measured. Of all layouts only the given ones
 * are there, by their paths, and the cover of whatever loads. Answers the tips that are shown.
 */
export async function openEmptyScene(layouts: Record<string, Prefab> = {}): Promise<string[]> {
  vi.restoreAllMocks();
  measureWithoutBrowser();
  await TableManager.Instance.init();
  const all: typeof layouts = { [ViewConfig.WAITING_VIEW.path]: waitingCover, ...layouts };
  vi.spyOn(ResLoader, "fetch").mockImplementation(async (_, path) => {
    if (!all[path]) throw new MissingAsset(path);
    return all[path] as never;
  });
  engine.touches.ground.settle();
  engine.run(new Node("scene"));
  // The scene of the test before ends with the step, and hears nothing of this one.
  engine.step(0);
  // Nothing that a test before has asked for is still answered, and the server's next lists begin anew.
  loseConnection();
  ViewManager.Instance.init();
  return hearTips();
}

/** Lets the screen be so high until the test ends: the phone is another one, or is turned. */
export function setHeight(height: number) {
  const { size } = engine.screen;
  const resize = (to: typeof size) => {
    engine.screen.size = to;
    engine.scene.resize(to.width, to.height);
  };
  resize({ ...size, height });
  onTestFinished(() => resize(size));
}

/** What the player is told from now on, in place of tips on the screen. */
export function hearTips(): string[] {
  const tips: string[] = [];
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void tips.push(text));
  return tips;
}

/** Lets this many seconds of the game pass, step by step. */
export function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 60); i++) {
    GlobalSchedule.Instance.update(1 / 60);
    engine.step(1 / 60);
  }
}

/** Lets this many seconds pass, and whatever is promised meanwhile come. */
export async function wait(seconds: number) {
  for (let tenth = 0; tenth < seconds * 10; tenth++) {
    await new Promise(setImmediate);
    pass(0.1);
  }
}

/** Lets views load and slide into place, also those that open by themselves with the next frame. */
export async function settle() {
  pass(1 / 60);
  await vi.dynamicImportSettled();
  pass(0.4);
}

/** Puts a finger down, of a player who has seen what stands there. */
export function touchDown(point: Point) {
  engine.touches.ground.settle();
  engine.touches.begin(1, point);
}

/** The nodes of this name that show, in drawing order. */
export function shown(name: string, within = engine.scene): Node[] {
  if (!within.active) return [];
  return within.name === name ? [within] : within.children.flatMap((child) => shown(name, child));
}

/** Those of these names of which a node shows. */
export const whichShow = (...names: string[]) => names.filter((name) => shown(name).length);

/** Presses a node, or of those of this name that show the one at this place, as a finger would. */
export function press(target: string | Node, place = 0) {
  const point = (typeof target === "string" ? shown(target)[place] : target).toWorld();
  touchDown(point);
  engine.touches.end(1, point);
}

/** Opens a view and lets it come to rest. */
export async function open<Entry extends ViewEntry>(entry: Entry, ...params: ViewParams<Entry>) {
  const view = await ViewManager.Instance.showView(entry, ...params);
  pass(0.5);
  return view;
}

/** The words of the first label of this name, or their markup. */
export function wordsOf(name: string, within = engine.scene) {
  const node = within.seek(name);
  return (node?.getComponent(Label) ?? node?.getComponent(RichText))?.text;
}

/** The words of all labels that lie in a node of this name that shows, or are one. */
export function allWordsOf(name: string, within = engine.scene) {
  const labels = shown(name, within).flatMap((node) => node.getComponentsInChildren(Label));
  return labels.map(({ text }) => text);
}

/** The player has come so far that every feature is unlocked. */
export function unlockAll() {
  for (const key of ["grade", "mainMission", "worldDay"] as const)
    vi.spyOn(PlayerProgress, key).mockReturnValue(999);
}

/** The connection to the game server is lost. */
export const loseConnection = () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);

/** Hears these events from now on; answers the spy that is called. */
export function hear(...events: EventName[]) {
  const heard = vi.fn();
  for (const event of events) EventManager.Instance.on(event, heard, heard);
  return heard;
}
