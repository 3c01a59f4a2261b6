/**
 * Matches paths under ui/legion except those continuing with icon or atlas, the battle's own
 * folder, and the brawl's boosts.
 */
export default /(?:^|\/)ui\/legion(?:\/(?!icon|atlas)|_battle\/legion_battle\/|_brawl\/atlas\/legion_brawl\/boost)/;
