/**
 * Names the command that goes with the match popup sample.
 */
export const command = "brawl match";
