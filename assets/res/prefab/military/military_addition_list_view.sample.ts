export default { showType: 1, id: 101, grade: 35 };
