/**
 * Matches everything in rank and capture under ui, but of the atlases in match only names that
 * begin with g_qxzb.
 */
export default /(?:^|\/)ui\/(?:rank\/|capture\/|match\/(?!atlas)|match\/atlas\/match\/g_qxzb)/;
