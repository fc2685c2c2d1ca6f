import { now } from "@/engine";

/** For buttons that pay: within a second, a press is taken for the second tap of the one before. */
export class PressGuard {
  private quietUntil = 0;

  accepts(): boolean {
    if (now() < this.quietUntil) return false;
    this.quietUntil = now() + 1;
    return true;
  }
}
