/**
 * A bare number, as a plain default export.
 */
export default 2;
