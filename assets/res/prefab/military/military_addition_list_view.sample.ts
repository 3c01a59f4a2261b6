/**
 * Plain sample values for opening a view: show type 1 and id 101.
 */
export default { showType: 1, id: 101 };
