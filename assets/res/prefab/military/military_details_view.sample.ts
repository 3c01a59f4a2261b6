/**
 * Plain sample values: show type 0, seven ids and the index 2.
 */
export default { showType: 0, itemIdList: [1000, 1002, 1003, 1007, 1006, 1005, 1004], showIdx: 2 };
