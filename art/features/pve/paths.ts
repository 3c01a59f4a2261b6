/**
 * Matches a path in which one of these folders directly follows ui.
 */
export default /(?:^|\/)ui\/(?:pass|mine|adventure|adventure_rank|alien_invade|yizhu|trial|copy\/atlas\/(?:trial_mj|practicing))\//;
