/**
 * Matches paths with a folder `ui/head/`, at their start or deeper.
 */
export default /(?:^|\/)ui\/head\//;
