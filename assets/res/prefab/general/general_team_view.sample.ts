/**
 * Sample data that opens the page with fight type 1.
 */
export default { fightType: 1 };
