/**
 * The bare number 2, as sample data for `general_change_view`.
 */
export default 2;
