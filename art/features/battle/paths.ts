/** The tile map: its grounds, what stands on it and its effects. */
export default /^(building\/|battle\/(map|common|fighter|effect)(\/|$))/;
