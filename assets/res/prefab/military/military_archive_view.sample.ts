/**
 * Plain sample values for the archive popup: show type 0 and id 1002.
 */
export default { showType: 0, id: 1002 };
