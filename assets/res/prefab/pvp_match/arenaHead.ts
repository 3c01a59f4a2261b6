/** The champions' hall, as the head of the arena's dialogs. */
export const arenaHead = { picture: "res/ui/match/arena", foot: 570 };
