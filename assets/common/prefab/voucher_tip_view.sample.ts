/**
 * This dialog's sample is a plain string, not an object.
 */
export default "com.vemo.type.648";
