/**
 * Names the command that goes with the attack result sample.
 */
export const command = "brawl attack";
