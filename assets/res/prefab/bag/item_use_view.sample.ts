/**
 * Holds the bare number 200004 as sample for the dialog.
 */
export default 200004;
