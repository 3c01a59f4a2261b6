/**
 * Supplies the horse strength page with fight type 4 as its sample input.
 */
export default { fightType: 4 };
