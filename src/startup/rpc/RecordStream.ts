import { RPC } from "./RPC";

/** No body is longer than this; a larger length means that the stream is out of step. */
const MAX_BODY = 16 * 1024 * 1024;

/** Puts the records of one socket back together, wherever its messages cut them. */
export class RecordStream {
  private bytes = new Uint8Array(0);

  /** Whether the last message has ended within a record. */
  get isCut(): boolean {
    return this.bytes.length > 0;
  }

  /** Adds the bytes of one message. */
  add(received: Uint8Array<ArrayBuffer>): void {
    if (this.bytes.length === 0) {
      this.bytes = received;
      return;
    }
    const joined = new Uint8Array(this.bytes.length + received.length);
    joined.set(this.bytes);
    joined.set(received, this.bytes.length);
    this.bytes = joined;
  }

  /**
   * Takes out the bodies of all records that have arrived whole. Throws when a length is impossible: then
   * nothing that follows on this socket can be trusted.
   */
  *bodies(): Generator<Uint8Array> {
    while (this.bytes.length >= RPC.RPC_HEADER_SIZE) {
      const { buffer, byteOffset } = this.bytes;
      const length = new DataView(buffer, byteOffset).getInt32(0, true);
      if (length < 0 || length > MAX_BODY) throw new RangeError(`impossible record length ${length}`);
      const end = RPC.RPC_HEADER_SIZE + length;
      if (this.bytes.length < end) return;
      const body = this.bytes.subarray(RPC.RPC_HEADER_SIZE, end);
      this.bytes = this.bytes.subarray(end);
      yield body;
    }
  }
}
