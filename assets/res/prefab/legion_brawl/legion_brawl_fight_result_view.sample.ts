export default { star: 3 };
