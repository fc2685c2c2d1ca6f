import { ManagerSevenSignInData } from "@/Logic/Activity/SevenSignIn/ManagerSevenSignInData";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.PushSevenDaySignInData, ({ actDataList, startTime, overTimes, curLoginDay }) => {
    const calendar = ManagerSevenSignInData.getInstance();
    calendar.saveSevenSignInInfo(actDataList, startTime, overTimes, curLoginDay);
  });
}
