/**
 * Sample tip: two coloured lines parted by a line break.
 */
export default { desc: "<color=#BE96FF>攻击3级</color>\n<color=#000000>攻击+1.5%</color>" };
