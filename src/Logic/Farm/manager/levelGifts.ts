import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FarmManager } from "../FarmManager";

const { ACanReceive, AReceived } = proto.ActivityRewardStatus;

/** The gifts for each level of the player's farm. */
export const levelGifts = {
  req_Msg_FarmRewardHomeReq(this: FarmManager): void {
    Net.request(Ptl.FarmRewardHomeReq);
  },

  req_Msg_ReceiveFarmRewardReq(this: FarmManager, id: number): void {
    Net.requestOnce(Ptl.ReceiveFarmRewardReq, { id });
  },

  /** What can be taken comes first, what was taken last. */
  getFarmlvGiftList(this: FarmManager): proto.FarmRewardStatusCell[] {
    const rank = ({ status }: proto.FarmRewardStatusCell) => (status === ACanReceive ? -1 : status);
    return [...(this.farmlvgiftInfo?.list ?? [])].sort((one, other) => rank(one) - rank(other));
  },

  checklvGiftEnd(this: FarmManager): boolean {
    return (this.farmlvgiftInfo?.list ?? []).every(({ status }) => status === AReceived);
  },
};
