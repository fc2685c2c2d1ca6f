import { forEachAccount } from "@/Logic/Common/account";

/** What the server tells of the player's spending. */
class ShenHaoManager {
  /** In yuan; 0 until the server has told. */
  private totalRecharge = 0;

  getTotalRecharge(): number {
    return this.totalRecharge;
  }

  setTotalRecharge(amount: number): void {
    this.totalRecharge = amount;
  }
}

export let shenhaoMrg: ShenHaoManager;
forEachAccount(() => (shenhaoMrg = new ShenHaoManager()));
