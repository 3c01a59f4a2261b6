/**
 * Sample input that carries nothing but a fight type.
 */
export default { fightType: 2 };
