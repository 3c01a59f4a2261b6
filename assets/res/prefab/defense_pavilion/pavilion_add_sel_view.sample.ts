/**
 * Sample for the choice: chapter 2 with one selection left.
 */
export default { curChapter: 2, leftSelctNum: 1 };
