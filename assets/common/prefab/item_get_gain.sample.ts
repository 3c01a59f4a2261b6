/**
 * This dialog's sample is a bare number, not an object.
 */
export default 103000;
