/**
 * Sample for the quick rewards: chapter 1 is passed.
 */
export default { passChapter: 1 };
