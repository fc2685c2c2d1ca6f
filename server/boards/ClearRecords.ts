/*
 * Keeps the quickest record of each role for a pass, sorted by total time and cut to a fixed
 * length. Records stay encoded as base64 text, so the whole table can be stored as JSON; reading
 * decodes them, and a change encodes the list again.
 */
import { encode, proto } from "@/Protocol/client_protocol";
import type { Store } from "../Store";

const RECORD = "clearRecords";
const LENGTH = 20;

/** Who has won each pass of a chapter fastest, everybody once. */
export class ClearRecords {
  /** Packed, the fastest first. */
  private readonly passes: Record<number, string[]>;

  constructor(private readonly store: Store) {
    this.passes = store.load(RECORD, {});
  }

  of(pass: number): readonly proto.ChapterPassRecord[] {
    return (this.passes[pass] ?? []).map(unpack);
  }

  put(pass: number, record: proto.ChapterPassRecord): void {
    const all = this.of(pass);
    const own = all.find(({ roleId }) => roleId === record.roleId);
    // An equal time changes nothing: with 90 kept, another 90 returns here, and 89 goes on.
    if (own && own.passTimeTotal <= record.passTimeTotal) return;
    // `own` comes out of `all` itself, so comparing by identity removes exactly that entry. The
    // sort is stable: behind equal times, the newcomer stands last.
    this.passes[pass] = [...all.filter((other) => other !== own), record]
      .sort((one, other) => one.passTimeTotal - other.passTimeTotal)
      .slice(0, LENGTH)
      .map(pack);
    this.store.touch(RECORD, () => JSON.stringify(this.passes));
  }
}

const pack = (record: proto.ChapterPassRecord): string =>
  Buffer.from(encode(record)).toString("base64");
const unpack = (text: string): proto.ChapterPassRecord =>
  proto.ChapterPassRecord.decode(Buffer.from(text, "base64"));
