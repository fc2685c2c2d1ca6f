import { Role } from "@/Logic/Common/Role";
import { PreventIndulgeNode } from "@/Logic/Login/PreventIndulgeNode";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { on } from "./handler";

const { KickingOffLine, PayNotAdult, SpecialTime } =
  proto.Msg_PushPreventIndulge.PreventIndulgeType;

/** What young players may not do, nor those who were reported too often. */
export const limitHandlers = [
  on(Ptl.PushPreventIndulge, ({ type }) => {
    if (type === PayNotAdult) ShowTips("PreventIndulgeTypePayNotAdult");
    // The server is about to end the connection.
    else if (type === SpecialTime || type === KickingOffLine)
      PreventIndulgeNode.bPreventIndulge = true;
  }),

  on(Ptl.PushPveForbidInfo, ({ unsealUTC }) => {
    Role.Instance.beReportedEndUTC = unsealUTC;
  }),
];
