/**
 * Sample for the attributes popup: one bond at level 4.
 */
export default { bondId: 102, lv: 4 };
