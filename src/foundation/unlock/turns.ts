/** How urgent it is that the player sees something, the most urgent first. */
export enum Urgency {
  /** What his own deed has brought. Not even the guide of a feature keeps it from him. */
  RESULT,
  /** A word of the game's makers, under which a guide pauses. */
  NOTICE,
  /** What is new in his game. */
  NEWS,
  /** The guide of a feature, once all that is new has been told. */
  GUIDE,
  /** More of what the player has run out of. */
  SUPPLY,
  /** Something else for sale. */
  OFFER,
}

/** Where the player has to be. He is nowhere in a fight. */
export enum Place {
  ANYWHERE,
  /** On the home screen; a dialog may lie over it. */
  HOME,
  /** On the home screen, with nothing over it. */
  BARE_HOME,
}

/** What decides when something opens by itself. */
export interface Turn {
  urgency: Urgency;
  place: Place;
  /** Whether it may open, as far as it alone can know. */
  isReady?(): boolean;
}

/** What the player has before him. */
export interface Moment {
  /** He is in a fight, or something covers the whole game. */
  isAway: boolean;
  /** A view that was asked for is still on its way. */
  isOpening: boolean;
  /** What has opened by itself before is still there. */
  isTaken: boolean;
  /** He uses his fingers, writes, or watches how something is drawn for him. */
  isBusy: boolean;
  /** The guide of a feature leads him. */
  isIntroducing: boolean;
  /** The home screen is the topmost full screen. */
  isHome: boolean;
  /** Nothing lies over the home screen. */
  isHomeBare: boolean;
}

/** What opens now, if anything may. */
export function nextTurn<Thing extends Turn>(waiting: Thing[], moment: Moment): Thing | undefined {
  const ready = waiting.filter((thing) => mayOpen(thing, moment) && (thing.isReady?.() ?? true));
  return ready.sort((a, b) => a.urgency - b.urgency)[0];
}

function mayOpen({ urgency, place }: Turn, moment: Moment): boolean {
  // A full screen that is on its way would close what has opened before it.
  if (moment.isAway || moment.isOpening) return false;
  if (urgency === Urgency.RESULT) return true;
  if (moment.isTaken || (moment.isIntroducing && urgency > Urgency.NOTICE)) return false;
  // Its prices would come under his finger, or it would cover what he has just opened.
  if (moment.isBusy && urgency === Urgency.OFFER) return false;
  if (place === Place.HOME) return moment.isHome;
  return place === Place.ANYWHERE || moment.isHomeBare;
}

/**
 * Where something waits from now on. What a fight or a guide has held back comes when the player is home again, not over
 * what he does by then; and so does an offer, whatever has held it back.
 */
export function placeAfter({ urgency, place }: Turn, { isAway, isIntroducing }: Moment): Place {
  const isHeldBack = urgency > Urgency.NOTICE && (isAway || isIntroducing);
  return isHeldBack || urgency === Urgency.OFFER ? Place.BARE_HOME : place;
}
