/**
 * Sample for the command popup: a name and its command.
 */
export default { name: "加元宝", cmd: "$add item 101000 1000" };
