/**
 * Pairs the brawl challenge command with a three-star sample result.
 */
export const command = "brawl challenge";

export default { star: 3 };
