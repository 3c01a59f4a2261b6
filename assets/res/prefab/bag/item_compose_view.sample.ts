export default 105101;
