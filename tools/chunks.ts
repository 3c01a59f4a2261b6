/**
 * What the player opens later, a feature a file: its folders of layouts, which bring the code of their views, and its
 * folders of art. At home they are fetched ahead in this order, so the most likely come first.
 */
const FEATURES = {
  battle: "view|game_objects|battle|battleUi",
  pve: "pass|copyAct|mine|adventure|adventure_rank|trial|trial_mingjiang|maneuver|yizhu|alien_invade|pve",
  generals: "general|recruit|collect|atlas|generals",
  player: "bag|mission|mail|chat|friend|player_info",
  equipment: "talent|magic|treasure|seal|equipment|treasureIcons",
  shop: "shop|activity|act_discount|act_compliance",
  activities: "weekly_act|million_forge|act_horse|act_talent|act_tkt|activities",
  horses: "horse|horses",
  military: "military|defense_pavilion|editor",
  pvp: "pvp_match|rank|capture|pvp",
  legion: "legion|legion_battle|legion_brawl",
};

/** The folders in the order in which they are fetched ahead. */
export const foldersAhead = Object.values(FEATURES).join("|").split("|");

/** Layouts and art by their folders. */
const screens = (folders: string) =>
  new RegExp(`(virtual:bundle/layouts|art/features)/(\\w+/)*(${folders})(/index\\.ts)?$`);

/** A file of the built game: these modules with all that they import, save what a file before it has. */
const file = (name: string, ...tests: RegExp[]) => ({
  name,
  test: (id: string) => tests.some((test) => test.test(id)),
});

/**
 * The files of the built game on the way in, and then those that may wait. None needs one that comes after it. What no
 * line names, such as the code for each host, is a file of its own wherever the code imports it late.
 */
export const chunks = [
  // The launch screen: the page itself names these.
  file("library", /node_modules\/pixi\.js\//),
  file("launch", /src\/main\.ts$/, /art\/index\.ts$/, /virtual:bundle\/layouts\/main$/),
  // The login screen: the launch screen asks for them together.
  file("foundation", /src\/foundation\//, /virtual:bundle\/files\/(?!data)/),
  file("login", screens("main_scene|main_scene/prefab/login|common/prefab")),
  file("states", /src\/features\.ts$/),
  // The home screen, with the design tables: the login screen asks for them.
  file("data", /virtual:bundle\/files\/data/),
  file(
    "home",
    screens("main|box|guide|effect|heads|hubs|forge|magicalIcons"),
    /art\/motion\/index\.ts$/,
    /dragonbones/,
  ),
  // For tests and people in the browser's console.
  file("inspection", screens("debug"), /GameHandle\.ts$/, /textFaults\.ts$/),
  // All other screens: first what several of them need.
  { ...file("shared", /^(?!.*\/src\/startup\/)/), minShareCount: 2 },
  ...Object.entries(FEATURES).map(([name, folders]) => file(name, screens(folders))),
];
