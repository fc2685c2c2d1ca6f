import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** `viewStatus`: 0 when an advert starts, 1 when it was watched to the end. */
export function sendAdvertPos(position: tab.AdvertPosType, viewStatus: number): void {
  const report = new proto.Msg_ReportedAdvertTypeReq({ AdvertType: position, viewStatus });
  Net.Send(Ptl.ReportedAdvertTypeReq, report);
  // The calendar of adverts may have moved on.
  Net.Send(Ptl.SevenDayAdvertDataReq, new proto.Msg_SevenDayAdvertDataReq());
}

export function SharePointEventReported(shareType: tab.SharedType, shareDesc: string): void {
  const report = new proto.Msg_SharePointEventReported({ shareType, shareDesc });
  Net.Send(Ptl.SharePointEventReported, report);
}

export function addFriend(roleID: string, roleName: string): void {
  Net.Send(Ptl.AddFriendReq, new proto.Msg_AddFriendReq({ roleID, roleName }));
}
