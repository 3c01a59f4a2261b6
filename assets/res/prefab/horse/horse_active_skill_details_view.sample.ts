/**
 * Sample input for the page: a bare number, not an object.
 */
export default 250503;
