import { proto } from "@/Protocol/client_protocol";

const { CanGet, NotGetPay, NotEnough, AllGet } = proto.CoopFundCell.RewardStatus;

const ORDER = [CanGet, NotGetPay, NotEnough, AllGet];

/** What can be taken comes first. The server answers claims in this order, too. */
export const inPageOrder = (cells: readonly proto.CoopFundCell[]): proto.CoopFundCell[] =>
  cells.toSorted((one, other) => ORDER.indexOf(one.Status) - ORDER.indexOf(other.Status));
