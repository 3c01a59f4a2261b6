/**
 * Holds the bare number 200102 as sample for the dialog.
 */
export default 200102;
