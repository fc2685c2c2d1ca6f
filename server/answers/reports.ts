import { Ptl } from "@/Protocol/client_protocol";
import { answer, answerAnyone } from "../answer";

// What clients tell and nobody here has a use for.
answerAnyone(Ptl.HeartBeat, () => {});
answer(Ptl.SharePointEventReported, () => {});
answer(Ptl.SetWechatUserInfo, () => {});
answer(Ptl.ReportedFirstCreateRoleReq, () => {});
