import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks whether vouchers shall pay for something that costs money. */
export class VoucherPay extends PopLayer {
  /** `price` and `owned` count vouchers. */
  setView(_price: number, _owned: number, _rechargeId: number, _times = 1): void {}
}
