import type { Picture } from "../../../art/Picture";

/** Design units that a picture is wide or high at most: no head shows larger. */
const EDGE = 128;
/** Display pixels to a design unit at most. */
const SHARPEST = 2;
/** Bytes and pixels that one may have: a few thousand bytes can unpack to a gigabyte. */
const MOST_BYTES = 1024 ** 2;
const MOST_PIXELS = 1024 ** 2;
/** Milliseconds until it has to be there. */
const PATIENCE = 10_000;

/** Whether a path leads to the web. */
export const isAddress = (path: string) => /^https?:/.test(path);

/**
 * Fetches a picture from the web. One player has named its address and all others load it, so it has to be small and soon
 * there, and no drawing, which could take for ever; its host gets neither cookies nor the page's address.
 */
export async function loadWebPicture(address: string): Promise<Picture> {
  const signal = AbortSignal.timeout(PATIENCE);
  // A secure page may fetch nothing else; for an element of the page browsers change the address themselves.
  const place = location.protocol === "https:" ? address.replace(/^http:/, "https:") : address;
  const answer = await fetch(place, { credentials: "omit", referrerPolicy: "no-referrer", signal });
  if (!answer.ok || !answer.body) throw new Error(`the host answers ${answer.status}`);
  const file = await read(answer.body);
  const [fullWidth, fullHeight] = await sizeOf(file);
  if (fullWidth * fullHeight > MOST_PIXELS) throw new Error(`${fullWidth} × ${fullHeight} pixels`);
  const fitted = (edge: number) => {
    const scale = Math.min(1, edge / Math.max(fullWidth, fullHeight));
    return [fullWidth, fullHeight].map((side) => Math.ceil(side * scale));
  };
  // Unpacked beside the game. An element would be unpacked once more as it is drawn, and some take seconds.
  const unpacked = await createImageBitmap(file);
  signal.throwIfAborted();
  const [width, height] = fitted(EDGE);
  // It is kept as long as it may have to be drawn anew, so no larger than any display shows it.
  const [resizeWidth, resizeHeight] = fitted(EDGE * SHARPEST);
  const image = await createImageBitmap(unpacked, { resizeWidth, resizeHeight, resizeQuality: "high" });
  unpacked.close();
  return {
    width,
    height,
    draw(context) {
      context.imageSmoothingQuality = "high";
      context.drawImage(image, 0, 0, width, height);
    },
  };
}

async function read(body: ReadableStream<Uint8Array<ArrayBuffer>>): Promise<Blob> {
  const reader = body.getReader();
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let length = 0;
  for (;;) {
    const { done, value } = await reader.read();
    // Browsers take for a drawing only what is called one, and find out by themselves which kind of photograph it is.
    if (done) return new Blob(parts, { type: "image/png" });
    length += value.length;
    parts.push(value);
    if (length <= MOST_BYTES) continue;
    await reader.cancel();
    throw new Error(`more than ${MOST_BYTES} bytes`);
  }
}

/** A picture's width and height in pixels, before anything is unpacked. */
async function sizeOf(file: Blob): Promise<[number, number]> {
  const image = new Image();
  const place = URL.createObjectURL(file);
  try {
    await new Promise((done, fail) => {
      image.onload = done;
      image.onerror = () => fail(new Error("no picture"));
      image.src = place;
    });
    return [image.naturalWidth, image.naturalHeight];
  } finally {
    URL.revokeObjectURL(place);
  }
}
