/** Where the fifth byte of an integer begins to count. */
const HIGH = 2 ** 27;

/** Writes the values of the wire one behind the other; see PROTOCOL.md for their bytes. */
export class ByteWriter {
  private _bytes = new Uint8Array(4096);
  private length = 0;

  /** Forgets what was written. */
  reset(): void {
    this.length = 0;
  }

  /** A copy of what was written, its first four bytes being the length of all that follows them. */
  toRecord(): Uint8Array<ArrayBuffer> {
    const record = this._bytes.slice(0, this.length);
    new DataView(record.buffer).setInt32(0, this.length - 4, true);
    return record;
  }

  /** Four bytes, lowest first. */
  fixed(value: number): void {
    this.reserve(4);
    const bytes = this._bytes;
    let at = this.length;
    bytes[at++] = value;
    bytes[at++] = value >> 8;
    bytes[at++] = value >> 16;
    bytes[at++] = value >> 24;
    this.length = at;
  }

  /** One byte. */
  byte(value: number): void {
    this.reserve(1);
    this._bytes[this.length++] = value;
  }

  /** A whole number of 1 to 8 bytes; throws for anything else. */
  integer(value: number): void {
    this.reserve(8);
    if (value >= 0 && value < 64 && value === (value | 0)) {
      this._bytes[this.length++] = value << 1;
      return;
    }
    if (!Number.isSafeInteger(value)) throw new TypeError("not a whole number");
    const size = value < 0 ? -1 - value : value;
    let low = ((size % HIGH) << 1) | (value < 0 ? 1 : 0);
    let high = Math.floor(size / HIGH);
    const bytes = this._bytes;
    let at = this.length;
    if (high > 0) {
      for (let i = 0; i < 4; i++, low >>>= 7) bytes[at++] = (low & 127) | 128;
      low = high;
      high = 0;
    }
    for (; low > 127; low >>>= 7) bytes[at++] = (low & 127) | 128;
    bytes[at++] = low;
    this.length = at;
  }

  /** A text as UTF-8 behind the count of its bytes; half a surrogate pair becomes U+FFFD. */
  text(value: string): void {
    if (typeof value !== "string") throw new TypeError("not a text");
    this.reserve(4 + value.length * 3);
    const bytes = this._bytes;
    const start = this.length + 4;
    let at = start;
    for (let i = 0; i < value.length; i++) {
      let code = value.charCodeAt(i);
      if (code < 0x80) {
        bytes[at++] = code;
        continue;
      }
      if (code < 0x800) {
        bytes[at++] = 0xc0 | (code >> 6);
      } else {
        if (code >= 0xd800 && code < 0xe000) {
          code = value.codePointAt(i)!;
          if (code > 0xffff) i++;
          else code = 0xfffd;
        }
        if (code > 0xffff) {
          bytes[at++] = 0xf0 | (code >> 18);
          bytes[at++] = 0x80 | ((code >> 12) & 63);
        } else {
          bytes[at++] = 0xe0 | (code >> 12);
        }
        bytes[at++] = 0x80 | ((code >> 6) & 63);
      }
      bytes[at++] = 0x80 | (code & 63);
    }
    this.fixed(at - start);
    this.length = at;
  }

  /** Bytes as they are behind their count. */
  bytes(value: Uint8Array): void {
    if (!(value instanceof Uint8Array)) throw new TypeError("not bytes");
    this.fixed(value.length);
    this.reserve(value.length);
    this._bytes.set(value, this.length);
    this.length += value.length;
  }

  private reserve(count: number): void {
    const needed = this.length + count;
    if (needed <= this._bytes.length) return;
    const larger = new Uint8Array(Math.max(needed, this._bytes.length * 2));
    larger.set(this._bytes);
    this._bytes = larger;
  }
}
