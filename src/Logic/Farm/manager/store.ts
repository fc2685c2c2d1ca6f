/*
 * Sends the requests about the lucky cat and hands out its last known record, which answers from
 * the server replace.
 */
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FarmManager } from "../FarmManager";

/** The lucky cat, which collects sprites. `watch.ts` takes what the server tells of it. */
export const store = {
  req_Msg_GetFarmStoreInfoReq(this: FarmManager): void {
    Net.request(Ptl.GetFarmStoreInfoReq);
  },

  req_Msg_ReceiveFarmStoreReq(this: FarmManager): void {
    // No record and an amount of 0 both end in the tip. Whether the cat is active isn't checked
    // here.
    if (this.FarmRestoreInfo?.amount) Net.requestOnce(Ptl.ReceiveFarmStoreReq);
    else ShowTips("ReceiveFarmStoreReq_zero");
  },

  // Takes the amount as an argument because the record is already emptied by the time this is
  // told.
  tellReceived(this: FarmManager, amount: number): void {
    ShowTipsOfCustomString(`获得了${amount}个精灵`);
  },

  getFarmRestoreInfo(this: FarmManager): proto.Msg_GetFarmStoreInfoRsp | null {
    return this.FarmRestoreInfo;
  },
};
