import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { type RedDotType, ReddotManager } from "./ReddotManager";

/**
 * Remembers on the device which things of a kind the player hasn't looked at yet, and shows a red
 * dot while there are any. During the tutorial nothing is new.
 */
export class NewMarks {
  /** By the things that somebody asked about. */
  private readonly marks = new Map<number, boolean>();

  constructor(
    private readonly dot: RedDotType,
    /** Ends the keys in the storage. */
    private readonly kind: string,
    /** Some things never count as new. */
    private readonly isFamiliar: (id: number) => boolean,
  ) {}

  /** What was never asked about is new. */
  isNew(id: number): boolean {
    if (!this.counts(id)) return false;
    const known = this.marks.get(id);
    if (known !== undefined) return known;
    const isNew = ["true", "", null].includes(storage.get(this.keyOf(id)));
    this.mark(id, isNew);
    return isNew;
  }

  mark(id: number, isNew: boolean): void {
    if (!this.counts(id)) return;
    this.marks.set(id, isNew);
    storage.set(this.keyOf(id), String(isNew));
    ReddotManager.getInstance().UpdateRedDot(this.dot, this.anyNew());
  }

  /** Among those that somebody asked about. */
  anyNew(): boolean {
    return Role.Instance.IsGuideFinished() && [...this.marks.values()].includes(true);
  }

  /** Remembers a thing as seen, whatever else holds for it now. */
  store(id: number): void {
    if (Role.Instance.IsGuideFinished()) storage.set(this.keyOf(id), "false");
  }

  private counts(id: number): boolean {
    return Role.Instance.IsGuideFinished() && !this.isFamiliar(id);
  }

  private keyOf(id: number): string {
    return `${Role.Instance.ID}_${id}_${this.kind}`;
  }
}
