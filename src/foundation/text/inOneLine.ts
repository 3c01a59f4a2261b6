/** A text without line ends, for places that are one line high: a player's name in it may have any number of them. */
export const inOneLine = (text: string) => text.replace(/[\r\n]\s*/g, " ");
