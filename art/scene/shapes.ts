/** The shapes that many places share; a feature's art takes them from here. `art/README.md` lists them. */
export * from "./buildings";
export * from "./camp";
export * from "./glory";
export * from "./houses";
export { drawCloud, drawClouds, drawDawn, drawMist, drawRidge, drawSun, type Peak } from "./land";
export * from "./light";
export * from "./plants";
export * from "./rocks";
export * from "./tones";
