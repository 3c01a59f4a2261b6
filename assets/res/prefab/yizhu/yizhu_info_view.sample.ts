/**
 * Sample argument for the info popup: a bare number, not an object.
 */
export default 10;
