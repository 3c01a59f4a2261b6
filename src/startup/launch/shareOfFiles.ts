/** What share of the game's files that the page has asked for so far is there; 0 while it asks for none. */
export function shareOfFiles(): number {
  // The build names in the page's head all that an import needs, as soon as it is asked for.
  const asked = [...document.head.querySelectorAll<HTMLLinkElement>("link[rel=modulepreload]")];
  const arrived = asked.filter(({ href }) => performance.getEntriesByName(href).length);
  return arrived.length / asked.length || 0;
}
