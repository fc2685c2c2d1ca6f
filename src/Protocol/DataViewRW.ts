/** A position that moves over a window of a byte buffer. All numbers are little-endian. */
export abstract class DataViewCursor {
  protected readonly m_DataView: DataView;
  protected m_pos = 0;
  protected m_len = 0;

  /** Works in place on the caller's buffer. Without a window it covers the whole buffer. */
  constructor(buffer: ArrayBuffer, offset?: number, length?: number) {
    this.m_DataView = new DataView(buffer, offset, length);
  }

  markEnd(): void {
    this.m_len = this.m_pos;
  }

  getLen(): number {
    return this.m_len;
  }

  getPos(): number {
    return this.m_pos;
  }

  setLen(length: number): void {
    this.m_len = length;
  }

  resetPos(): void {
    this.m_pos = 0;
  }

  advance(bytes: number): void {
    this.m_pos += bytes;
  }

  getCapacity(): number {
    return this.m_DataView.byteLength;
  }

  /** The whole buffer, not only the window. */
  getBuffer(): ArrayBuffer {
    return this.m_DataView.buffer as ArrayBuffer;
  }

  getOffset(): number {
    return this.m_DataView.byteOffset;
  }

  /** Takes the position back when one of several steps fails. */
  protected allOrNothing<T>(steps: () => T): T {
    const start = this.m_pos;
    try {
      return steps();
    } catch (error) {
      this.m_pos = start;
      throw error;
    }
  }
}

/** Writes past the window's end throw and leave the position where it was. */
export class DataViewWriter extends DataViewCursor {
  setBool(value: boolean): void {
    this.setInt8(value ? 1 : 0);
  }

  setInt8(value: number): void {
    this.m_DataView.setInt8(this.m_pos, value);
    this.m_pos += 1;
  }

  setUint8(value: number): void {
    this.setInt8(value);
  }

  setInt16(value: number): void {
    this.m_DataView.setInt16(this.m_pos, value, true);
    this.m_pos += 2;
  }

  setUint16(value: number): void {
    this.setInt16(value);
  }

  setInt32(value: number): void {
    this.m_DataView.setInt32(this.m_pos, value, true);
    this.m_pos += 4;
  }

  setUint32(value: number): void {
    this.setInt32(value);
  }

  setFloat32(value: number): void {
    this.m_DataView.setFloat32(this.m_pos, value, true);
    this.m_pos += 4;
  }

  setFloat64(value: number): void {
    this.m_DataView.setFloat64(this.m_pos, value, true);
    this.m_pos += 8;
  }

  /** The number of bytes as a 32-bit integer, then the text in UTF-8. */
  setString(text: string): void {
    const bytes = utf8Bytes(text);
    this.allOrNothing(() => {
      this.setInt32(bytes.length);
      for (const byte of bytes) this.setUint8(byte);
    });
  }

  /** What is written, up to the marked end; shared, not copied. */
  getDataView(): DataView {
    return new DataView(this.getBuffer(), this.getOffset(), this.getLen());
  }

  /** A copy of the same. */
  getArrayBuffer(): ArrayBuffer {
    return this.getBuffer().slice(this.getOffset(), this.getOffset() + this.getLen());
  }
}

/** Reads past the window's end throw and leave the position where it was. */
export class DataViewReader extends DataViewCursor {
  override getLen(): number {
    return this.getCapacity();
  }

  getBool(): boolean {
    return this.getUint8() !== 0;
  }

  getInt8(): number {
    const value = this.m_DataView.getInt8(this.m_pos);
    this.m_pos += 1;
    return value;
  }

  getUint8(): number {
    const value = this.m_DataView.getUint8(this.m_pos);
    this.m_pos += 1;
    return value;
  }

  getInt16(): number {
    const value = this.m_DataView.getInt16(this.m_pos, true);
    this.m_pos += 2;
    return value;
  }

  getUint16(): number {
    const value = this.m_DataView.getUint16(this.m_pos, true);
    this.m_pos += 2;
    return value;
  }

  getInt32(): number {
    const value = this.m_DataView.getInt32(this.m_pos, true);
    this.m_pos += 4;
    return value;
  }

  getUint32(): number {
    const value = this.m_DataView.getUint32(this.m_pos, true);
    this.m_pos += 4;
    return value;
  }

  getFloat32(): number {
    const value = this.m_DataView.getFloat32(this.m_pos, true);
    this.m_pos += 4;
    return value;
  }

  getFloat64(): number {
    const value = this.m_DataView.getFloat64(this.m_pos, true);
    this.m_pos += 8;
    return value;
  }

  /**
   * Decodes the next `length` bytes. A text that is cut within a character ends before it,
   * with the position behind that character's first byte.
   */
  getString(length: number): string {
    return this.allOrNothing(() => this.decode(length));
  }

  private decode(length: number): string {
    let text = "";
    let count = 0;
    while (count < length) {
      const lead = this.getUint8();
      const following = lead >= 0xf0 ? 3 : lead >= 0xe0 ? 2 : lead >= 0xc0 ? 1 : 0;
      if (count + following >= length) return text;
      // The first byte of a longer character carries its highest bits.
      let code = following === 0 ? lead : lead & (0x3f >> following);
      for (let i = 0; i < following; i++) code = (code << 6) | (this.getUint8() & 0x3f);
      text += code > 0x10ffff ? "\ufffd" : String.fromCodePoint(code);
      count += 1 + following;
    }
    return text;
  }
}

/** Marks the first byte of a character by the number of bytes that follow. */
const LEADS = [0, 0xc0, 0xe0, 0xf0] as const;

/** Unlike the host's own encoder, this one keeps half a surrogate pair as it is. */
function utf8Bytes(text: string): number[] {
  const bytes: number[] = [];
  for (const character of text) {
    const code = character.codePointAt(0)!;
    const following = code < 0x80 ? 0 : code < 0x800 ? 1 : code < 0x10000 ? 2 : 3;
    bytes.push(LEADS[following] | (code >> (6 * following)));
    for (let i = following - 1; i >= 0; i--) bytes.push(0x80 | ((code >> (6 * i)) & 0x3f));
  }
  return bytes;
}
