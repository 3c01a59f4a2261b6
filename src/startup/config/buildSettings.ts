/** The settings of a build, with the values of an internal build. Empty domains mean the page's own host. */
const DEFAULTS = {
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

/**
 * Reads the settings of this build: `VITE_INTERNAL_DEBUG=false` at build time sets `internalDebug`. While the
 * build's server type is "dev" the page's address wins, so that every kind of build can be tried in the
 * browser: `?internalDebug=false&experience=true`.
 */
export function readBuildSettings(env: Record<string, unknown>, address: string): BuildSettings {
  const variable = (key: string) => env[`VITE_${key.replace(/[A-Z]/g, "_$&").toUpperCase()}`];
  const isDev = (variable("serverType") ?? DEFAULTS.serverType) === DEFAULTS.serverType;
  const query = new URLSearchParams(isDev ? address : "");
  const settings = Object.entries(DEFAULTS).map(([key, value]) => {
    const given = query.get(key) ?? variable(key);
    if (given === undefined) return [key, value];
    if (typeof value === "boolean") return [key, given === "true"];
    return [key, typeof value === "number" ? Number(given) : given];
  });
  return Object.fromEntries(settings);
}
