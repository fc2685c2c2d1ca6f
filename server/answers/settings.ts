/*
 * Keeps the client's live-fight flag in the role and sends no reply.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";

answer(Ptl.SetLiveFightReq, ({ liveFlag }, { role }) => {
  role.LiveFight = liveFlag;
});
