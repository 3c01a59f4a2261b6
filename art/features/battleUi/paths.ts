/**
 * Claims paths with a whole `battle/hud/` folder, at the start or deeper.
 */
export default /(?:^|\/)battle\/hud\//;
