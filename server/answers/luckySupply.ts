import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";

// None so far. What comes after it waits for the answer.
answer(Ptl.LuckySupplyReq, (_message, player) => player.send(Ptl.LuckySupplyRsp));
