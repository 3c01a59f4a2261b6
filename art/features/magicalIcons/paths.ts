/**
 * Matches a last path segment of magical_ with one of four classes.
 */
export default /\/magical_(?:shield|sword|bow|fan)_\w+$/;
