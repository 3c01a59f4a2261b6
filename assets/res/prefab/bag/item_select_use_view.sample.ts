/**
 * Holds the bare number 200201 as sample for the dialog.
 */
export default 200201;
