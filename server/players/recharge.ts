import { keep } from "./PlayerData";

/** Yuan that a player has paid. Vouchers count when they are bought, and not when they are spent. */
export const paidBy = keep({ totalRecharge: 0 });
