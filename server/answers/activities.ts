import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";

// None runs yet.
answer(Ptl.LimitActivityReq, (_message, player) => player.send(Ptl.LimitActivityRsp));
