/**
 * Provides one fixed number as the default export, with nothing computed.
 */
export default 261001;
