/** The glyphs that things are struck from, by their names in the package: the build ships only these. */
const lines = [
  "anvil archery-target arrow-cluster arrow-flights backstab bamboo barbarian barrel battle-axe",
  "bear-head big-wave boar book-cover boots bow-arrow bowl-of-rice broadsword broken-pottery",
  "broken-shield bull burning-embers burning-meteor calendar card-exchange cavalry chat-bubble",
  "checklist chess-pawn cog coins compass crossed-chains crossed-swords crystal-growth",
  "cut-diamond deer-head defensive-wall double-dragon dragon-head dripping-blade droplets droplets drum",
  "eagle-emblem elephant-head emerald envelope exit-door eye-target feather fire fire-ring fire-wave",
  "fist flame flaming-arrow flower-twirl flute flying-flag forest fox-head frozen-block gate",
  "gem-pendant glaive grass handheld-fan healing heart-shield hearts help heron high-shot hill-conquest",
  "horse-head horseshoe ice-spear infinity info jeweled-chalice jigsaw-piece jug key kite lamellar",
  "lantern lasso laurels lightning-storm lion locked-chest lotus-flower love-letter lyre",
  "magnifying-glass meditation megaphone metal-bar mighty-force minerals mirror-mirror monkey moon",
  "mountains muscle-up musical-notes oni open-book open-treasure-chest ore padlock",
  "piercing-sword pine-tree plain-dagger pocket-bow portrait pouch-with-beads power-lightning present",
  "punch-blast quill-ink quiver rally-the-troops ram-profile raven relic-blade river robe rooster",
  "round-shield rune-stone saber-slash saddle sands-of-time scale-mail scroll-quill scroll-unfurled",
  "sea-dragon shaking-hands share sharp-halberd shield-bash shield-reflect shop siege-ram snake spade",
  "speaker spears split-arrows sprint star-swirl stars-stack stone-block stone-pile",
  "striking-arrows sun swan swap-bag sword-array sword-spin swords-emblem target-shot teapot",
  "temple-gate thunder-struck tied-scroll tiger-head tornado trash-can treasure-map turtle-shell",
  "upgrade vertical-banner village war-pick watchtower waterfall wax-seal wheat whirlwind wind-slap",
  "winged-arrow wolf-head wooden-crate wooden-fence yin-yang",
  "knapsack pagoda",
] as const;

/**
 * Cuts a line at its first space and goes on with the rest: "fist flame flute" becomes "fist" |
 * "flame" | "flute", the last word being what is left when no space remains. A union of lines is
 * taken apart line by line, so words do not join across two of them. This needs the `as const`
 * above: with plain strings the result would be `string`, and any misspelt name would compile.
 */
type Words<Line> = Line extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : Line;

/** A name that is missing above does not compile; a feature imports its own as `virtual:icon/NAME`. */
export type Glyph = Words<(typeof lines)[number]> | import("virtual:icons").Outline;

/**
 * The same split at run time, one entry for each word. The cast is needed because `split` gives
 * plain strings. Names that `Glyph` takes from `Outline` are not in this list. Words must stand
 * apart by one space, as two would put an empty name in between.
 */
export const glyphs = lines.flatMap((line) => line.split(" ")) as Glyph[];
