// Lets PixiJS work without a browser: transforms and bounds need a navigator.
if (!("navigator" in globalThis)) {
  Object.defineProperty(globalThis, "navigator", { value: { userAgent: "node" }, configurable: true });
}
