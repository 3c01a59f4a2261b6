/**
 * A bare number, with no object around it.
 */
export default 2;
