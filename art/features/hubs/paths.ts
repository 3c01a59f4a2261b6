/**
 * Claims paths with a `ui/hub/` folder, leading or after a slash.
 */
export default /(?:^|\/)ui\/hub\//;
