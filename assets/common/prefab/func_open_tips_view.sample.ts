// It has no guide, which would begin over the next screens.
export default "QXZB";
