export default "HORSE";
