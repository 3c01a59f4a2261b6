/**
 * For answers that may come when nobody wants them any more. The function begins a request and answers a test: is it
 * still the latest one? Calling it without a request makes all answers on their way unwanted.
 *
 *     private request = latest();
 *     const wanted = this.request();
 *     load(path, (picture) => wanted() && this.show(picture));
 */
export function latest() {
  let last = 0;
  return () => {
    const own = ++last;
    return () => own === last;
  };
}
