/**
 * Sample data: tab selection 0 with fight type 2.
 */
export default { selectType: 0, fightType: 2 };
