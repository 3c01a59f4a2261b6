/**
 * Sample input by item id, with star 0 and level 1.
 */
export default { itemId: 230019, star: 0, lv: 1 };
