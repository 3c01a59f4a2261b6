/**
 * Sample input for the page: one bare string.
 */
export default "h2";
