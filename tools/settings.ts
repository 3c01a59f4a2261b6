import type { Plugin } from "vite";
import { DEFAULTS, readBuildSettings, SERVER_TYPE, variableOf } from "../src/startup/config/buildSettings.ts";
import { hostSettings } from "../src/startup/sdk/hostSettings.ts";
import { AUTH_TYPE, CHANNEL_LIST } from "../src/startup/sdk/SDKConst.ts";

/** What those settings may be that stand for one of several things. */
const CHOICES: Record<string, (string | number)[]> = {
  serverType: Object.values(SERVER_TYPE),
  authType: Object.values(AUTH_TYPE).filter((value) => typeof value === "number"),
  channel: Object.values(CHANNEL_LIST),
};
/** What Vite reads itself. */
const FOREIGN = /^VITE_(USER_NODE_ENV|CONFIG_NATIVE_IGNORE_WARNING|DEBUG_FILTER|DEPRECATION_TRACE)$/;

/** Says what is wrong with the value of a setting, if anything is. */
function faultOf(key: string, standard: unknown, value: string): string | undefined {
  const choices = typeof standard === "boolean" ? ["true", "false"] : CHOICES[key];
  if (choices) return choices.map(String).includes(value) ? undefined : `is one of ${choices.join(", ")}`;
  const isAddress = !key.endsWith("Domain") || /^(https?:\/\/[^\s/]\S*)?$/.test(value);
  return isAddress ? undefined : "begins with https:// or http://";
}

/** What is wrong with the settings in this environment: the game would be another one than was meant, without a word. */
export function faultsOf(env: Record<string, string>): string[] {
  const known = { ...hostSettings, ...DEFAULTS };
  const settings = new Map(Object.entries(known).map((setting) => [variableOf(setting[0]), setting]));
  const given = Object.entries(env).filter(([name]) => name.startsWith("VITE_") && !FOREIGN.test(name));
  return given.flatMap(([name, value]) => {
    const setting = settings.get(name);
    // Its value stays unsaid: that may be a secret whose name is misspelt.
    if (!setting) return `${name} is no setting of the game, which knows ${[...settings.keys()].join(", ")}`;
    const fault = faultOf(...setting, value);
    return fault ? `${name} ${fault}, not "${value}"` : [];
  });
}

/** Why a build with these settings is none for players: what stands open, or shut. Nothing when it is one. */
export function openDoors(env: Record<string, string>): string[] {
  const { serverType, internalDebug, experience, debug, authType, channel } = readBuildSettings(env, "");
  const isTyped = internalDebug || experience;
  const doors: [isOpen: boolean, words: string][] = [
    [isTyped, "any account gets in"],
    [!isTyped && authType === DEFAULTS.authType, "without VITE_AUTH_TYPE nobody gets in"],
    [channel === DEFAULTS.channel, "nothing is paid for"],
    [serverType !== SERVER_TYPE.RELEASE, "the page has window.game"],
    [debug, "the console names the calls"],
  ];
  return doors.filter(([isOpen]) => isOpen).map(([, words]) => words);
}

/** Where builds for tests and pictures lie: `dist/` may be on its way to players. */
export const TEST_BUILD = "node_modules/.played";

/** Refuses a setting that the game does not know, and says whether a build is one for players. */
export const settings = (): Plugin => ({
  name: "settings",
  /** Tests and pictures are of the developers' build, whatever the machine's environment and `.env` files say. */
  config({ build }, { mode }) {
    if (mode !== "test") return undefined;
    for (const name of Object.keys(process.env)) if (name.startsWith("VITE_")) delete process.env[name];
    return { envDir: false, build: { outDir: build?.outDir ?? TEST_BUILD } };
  },
  configResolved({ command, env, logger }) {
    const faults = faultsOf(env);
    if (faults.length) throw new Error(faults.join("\n"));
    if (command !== "build") return;
    const doors = openDoors(env);
    logger.info(doors.length ? `a build for developers: ${doors.join(", ")}` : "a build for players");
  },
});
