/**
 * Exports a bare number as the sample value for the recruit_buy_view layout.
 */
export default 103010;
