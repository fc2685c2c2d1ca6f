import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** `viewStatus`: 0 when an advert starts, 1 when it was watched to the end. */
export function sendAdvertPos(position: tab.AdvertPosType, viewStatus: number): void {
  Net.request(Ptl.ReportedAdvertTypeReq, { AdvertType: position, viewStatus });
  // The calendar of adverts may have moved on.
  Net.request(Ptl.SevenDayAdvertDataReq);
}

export function SharePointEventReported(shareType: tab.SharedType, shareDesc: string): void {
  Net.request(Ptl.SharePointEventReported, { shareType, shareDesc });
}

export function addFriend(roleID: string, roleName: string): void {
  Net.requestOnce(Ptl.AddFriendReq, { roleID, roleName });
}
