/** Where the fifth byte of an integer begins to count. */
const HIGH = 2 ** 27;

const REPLACEMENT = 0xfffd;

/** The smallest character that needs one, two or three more bytes than the first. */
const SMALLEST = [0, 0x80, 0x800, 0x10000];

/**
 * The platform's own decoder: faster for texts from about this length on, slower for short ones. Some mini-game
 * hosts have none.
 */
const decoder = "TextDecoder" in globalThis ? new TextDecoder("utf-8", { ignoreBOM: true }) : undefined;
const LONG_TEXT = 100;

/** Thrown when the bytes are not what they should be; one object for all, since nobody asks where. */
const BAD_BYTES = new Error("bad bytes");

/** Reads the values of the wire, one behind the other; throws where the bytes end too early or are wrong. */
export class ByteReader {
  private _bytes: Uint8Array = new Uint8Array(0);
  private at = 0;

  /** Starts at `offset` of these bytes. */
  open(bytes: Uint8Array, offset: number): void {
    this._bytes = bytes;
    this.at = offset;
  }

  /** Bytes left to read. */
  get left(): number {
    return this._bytes.length - this.at;
  }

  /** Four bytes, lowest first. */
  fixed(): number {
    const at = this.at;
    if (at + 4 > this._bytes.length) throw BAD_BYTES;
    this.at = at + 4;
    const bytes = this._bytes;
    return bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16) | (bytes[at + 3] << 24);
  }

  /** A count of things that take at least one byte each. */
  count(): number {
    const count = this.fixed();
    if (count < 0 || count > this._bytes.length - this.at) throw BAD_BYTES;
    return count;
  }

  /** One byte. */
  byte(): number {
    if (this.at >= this._bytes.length) throw BAD_BYTES;
    return this._bytes[this.at++];
  }

  /** A whole number of 1 to 8 bytes. */
  integer(): number {
    let byte = this.byte();
    let low = byte & 127;
    for (let shift = 7; byte > 127 && shift < 28; shift += 7) {
      byte = this.byte();
      low |= (byte & 127) << shift;
    }
    let size = low >>> 1;
    if (byte > 127) {
      let high = 0;
      for (let shift = 0; byte > 127; shift += 7) {
        if (shift === 28) throw BAD_BYTES;
        byte = this.byte();
        high |= (byte & 127) << shift;
      }
      size += high * HIGH;
      if (size > Number.MAX_SAFE_INTEGER) throw BAD_BYTES;
    }
    return low & 1 ? -1 - size : size;
  }

  /** A text; bytes that are no UTF-8 become U+FFFD. */
  text(): string {
    const length = this.count();
    const end = this.at + length;
    if (decoder && length > LONG_TEXT) {
      this.at = end;
      return decoder.decode(this._bytes.subarray(end - length, end));
    }
    let text = "";
    while (this.at < end) {
      const byte = this._bytes[this.at++];
      text += byte < 0x80 ? String.fromCharCode(byte) : String.fromCodePoint(this.codePoint(byte, end));
    }
    return text;
  }

  /** A copy of bytes. */
  bytes(): Uint8Array {
    const end = this.count() + this.at;
    const value = this._bytes.slice(this.at, end);
    this.at = end;
    return value;
  }

  /** The rest of a character of several bytes that begins with `first`. */
  private codePoint(first: number, end: number): number {
    if (first < 0xc0) return REPLACEMENT;
    const more = first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
    let code = first & (0x3f >> more);
    for (let i = 0; i < more; i++) {
      if (this.at === end || (this._bytes[this.at] & 0xc0) !== 0x80) return REPLACEMENT;
      code = (code << 6) | (this._bytes[this.at++] & 0x3f);
    }
    const isSurrogate = code >= 0xd800 && code < 0xe000;
    return code < SMALLEST[more] || code > 0x10ffff || isSurrogate ? REPLACEMENT : code;
  }
}
