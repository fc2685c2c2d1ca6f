/*
 * Listens for the two messages with which the server announces that a player has to go or may not
 * pay.
 */
import { PreventIndulgeNode } from "@/Logic/Login/PreventIndulgeNode";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { processValues } from "@/Update/processValues";

const { KickingOffLine, PayNotAdult, SpecialTime } =
  proto.Msg_PushPreventIndulge.PreventIndulgeType;

export default function listen(): void {
  // The flag is set before the line ends, so whoever handles the end can tell a kick from a lost
  // connection.
  Net.listen(Ptl.KickOff, () => {
    processValues.kick_off = true;
    Net.Disconnect();
  });

  // Types other than these three are ignored.
  Net.listen(Ptl.PushPreventIndulge, ({ type }) => {
    if (type === PayNotAdult) ShowTips("PreventIndulgeTypePayNotAdult");
    // The server is about to end the connection.
    else if (type === SpecialTime || type === KickingOffLine)
      PreventIndulgeNode.bPreventIndulge = true;
  });
}
