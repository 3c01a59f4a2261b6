/**
 * Holds the bare number 1 as sample for the window.
 */
export default 1;
