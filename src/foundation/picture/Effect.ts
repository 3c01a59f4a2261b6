/** The former name of `EffectBase`. */
export { EffectBase as Effect } from "./EffectBase";
