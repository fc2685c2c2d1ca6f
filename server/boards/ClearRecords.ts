import { encode, proto } from "@/Protocol/client_protocol";
import { writeWhole } from "../../scripts/writeWhenChanged";
import { readOrPutAside } from "../readOrPutAside";

const LENGTH = 20;

/** Who has won each pass of a chapter fastest, everybody once. */
export class ClearRecords {
  private readonly passes: Map<number, proto.ChapterPassRecord[]>;

  constructor(private readonly file?: string) {
    const saved =
      file && readOrPutAside(file, (text): Record<number, string[]> => JSON.parse(text));
    this.passes = new Map(
      Object.entries(saved || {}).map(([pass, records]) => [Number(pass), records.map(unpack)]),
    );
  }

  of(pass: number): readonly proto.ChapterPassRecord[] {
    return this.passes.get(pass) ?? [];
  }

  put(pass: number, record: proto.ChapterPassRecord): void {
    const own = this.of(pass).find(({ roleId }) => roleId === record.roleId);
    if (own && own.passTimeTotal <= record.passTimeTotal) return;
    const others = this.of(pass).filter((other) => other !== own);
    const all = [...others, record].sort((one, other) => one.passTimeTotal - other.passTimeTotal);
    this.passes.set(pass, all.slice(0, LENGTH));
    if (this.file) writeWhole(this.file, JSON.stringify(this.packed()));
  }

  private packed(): Record<number, string[]> {
    return Object.fromEntries([...this.passes].map(([pass, records]) => [pass, records.map(pack)]));
  }
}

const pack = (record: proto.ChapterPassRecord): string =>
  Buffer.from(encode(record)).toString("base64");
const unpack = (text: string): proto.ChapterPassRecord =>
  proto.ChapterPassRecord.decode(Buffer.from(text, "base64"));
