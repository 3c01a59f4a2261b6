/**
 * Exports the bare number 1 as the sample value for the recruit_wish_view layout.
 */
export default 1;
