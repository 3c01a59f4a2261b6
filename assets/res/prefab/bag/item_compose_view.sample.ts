/**
 * Holds the bare number 103013 as sample for the dialog.
 */
export default 103013;
