/*
 * Checks the two pure functions that decide what opens by itself: `nextTurn`, which picks from
 * those waiting, and `placeAfter`, which says where the rest wait from then on. Each case starts
 * from a player alone at home and overrides only the facts that differ.
 */
import { expect, test } from "vitest";
import { type Moment, nextTurn, Place, placeAfter, type Turn, Urgency } from "./turns";

const { RESULT, NOTICE, NEWS, GUIDE, SUPPLY, OFFER } = Urgency;
const { ANYWHERE, HOME, BARE_HOME } = Place;

/** At home, with nothing over it. */
const HOME_ALONE: Moment = {
  isAway: false,
  isOpening: false,
  isTaken: false,
  isBusy: false,
  isIntroducing: false,
  isHome: true,
  isHomeBare: true,
};
const DIALOG = { isHomeBare: false };
const SCREEN = { isHome: false, isHomeBare: false };

const result = { urgency: RESULT, place: ANYWHERE };
const notice = { urgency: NOTICE, place: HOME };
const news = { urgency: NEWS, place: ANYWHERE };
const guide = { urgency: GUIDE, place: ANYWHERE };
const supply = { urgency: SUPPLY, place: ANYWHERE };
const offer = { urgency: OFFER, place: HOME };
/**
 * An offer as it waits after a look that did not open it: `placeAfter` has moved it from HOME to
 * BARE_HOME.
 */
const held = { urgency: OFFER, place: BARE_HOME };
const ALL = { result, notice, news, guide, supply, offer, held };

// The names follow the order of the keys in `ALL`, not urgency. While a feature is introduced, the
// notice still opens over the dialog, since HOME allows one and only what is less urgent than a
// notice is kept back.
test.each<[when: string, Partial<Moment>, opens: string]>([
  ["at home", {}, "result notice news guide supply offer held"],
  ["while a dialog lies over home", DIALOG, "result notice news guide supply offer"],
  ["on another screen", SCREEN, "result news guide supply"],
  ["while the player is busy", { isBusy: true }, "result notice news guide supply"],
  ["while a feature is introduced", { isIntroducing: true, ...DIALOG }, "result notice"],
  ["while something else that has opened by itself is there", { isTaken: true, ...DIALOG }, "result"],
  ["while a screen is on its way", { isOpening: true }, ""],
  ["in a fight", { isAway: true }, ""],
])("%s", (_, moment, opens) => {
  const now = { ...HOME_ALONE, ...moment };
  // Each thing is asked about alone, so that none loses its turn to a more urgent one.
  const open = Object.entries(ALL).filter(([, thing]) => nextTurn([thing], now));
  expect(open.map(([name]) => name).join(" ")).toBe(opens);
});

test("the most urgent comes first, of two alike the one that came before, and none before it is ready", () => {
  // Equal in value but another object, so `toBe` can tell which of the two was picked.
  const later: Turn = { ...news };
  expect(nextTurn([offer, guide, news, later], HOME_ALONE)).toBe(news);
  expect(nextTurn([offer, { ...result, isReady: () => false }], HOME_ALONE)).toBe(offer);
});

test("what a fight or a guide has held back waits for home, and an offer in any case, but not what the player has earned", () => {
  const places = (moment: Partial<Moment>) =>
    [result, notice, news, offer].map((thing) => placeAfter(thing, { ...HOME_ALONE, ...moment }));
  const back = [ANYWHERE, HOME, BARE_HOME, BARE_HOME];
  expect([places({ isAway: true }), places({ isIntroducing: true })]).toEqual([back, back]);
  // A view that stands in the way is no fight or guide: the news keeps its place, and only the
  // offer moves.
  expect(places({ isTaken: true })).toEqual([ANYWHERE, HOME, ANYWHERE, BARE_HOME]);
});
