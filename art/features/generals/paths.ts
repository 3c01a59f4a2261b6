/**
 * Matches paths under res/ui/general/, save its atlas/ folder, and under res/ui/recruit/.
 */
export default /^res\/ui\/(?:general\/(?!atlas\/)|recruit\/)/;
