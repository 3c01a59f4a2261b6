/** The servers that a build belongs to. */
export enum SERVER_TYPE {
  DEV = "dev",
  TEST = "test",
  ALI = "ali",
  RELEASE = "release",
}

/** The settings of a build, with the values of an internal build. Empty domains mean the page's own host. */
export const DEFAULTS = {
  debug: true,
  internalDebug: true,
  experience: false,
  serverType: "dev",
  authType: 0,
  channel: "internal",
  subChannel: "1",
  language: "zh-CN",
  /** Scheme and host of the remote configuration. */
  clientCfgDomain: "",
  /** Scheme and host of the developers' server list. */
  serverListDomain: "",
  /** Scheme, host and port of the game's web endpoints. */
  apiDomain: "",
};

export type BuildSettings = typeof DEFAULTS;

/** What a setting is called at build time: `internalDebug` is `VITE_INTERNAL_DEBUG`. */
export const variableOf = (key: string) => `VITE_${key.replace(/[A-Z]/g, "_$&").toUpperCase()}`;

/** Reads settings from the environment of the build, or first of all from a query; what neither gives keeps its value. */
export function readSettings<T extends Record<string, boolean | number | string>>(
  defaults: T,
  env: Record<string, unknown>,
  query = new URLSearchParams(),
): T {
  const settings = Object.entries(defaults).map(([key, value]) => {
    const given = query.get(key) ?? env[variableOf(key)];
    if (given === undefined) return [key, value];
    if (typeof value === "boolean") return [key, given === "true"];
    if (typeof value === "number") return [key, Number(given)];
    // Paths are put behind a domain, each with its own slash.
    return [key, key.endsWith("Domain") ? String(given).replace(/\/+$/, "") : given];
  });
  return Object.fromEntries(settings);
}

/**
 * Reads the settings of this build. While its server type is "dev" the page's address wins, so that every kind of build
 * can be tried in the browser: `?internalDebug=false&experience=true`.
 */
export function readBuildSettings(env: Record<string, unknown>, address: string): BuildSettings {
  const isDev = readSettings(DEFAULTS, env).serverType === DEFAULTS.serverType;
  return readSettings(DEFAULTS, env, new URLSearchParams(isDev ? address : ""));
}
