/*
 * Passes the server's time to Role. A daily refresh does so before it announces the new day, so
 * listeners already reckon with the new offset.
 */
import { Role } from "@/Logic/Common/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

export const timeHandlers = [
  on(Ptl.CheckServerUTCTime, ({ serverUTC }) => {
    Role.Instance.makeClientToServerTimeOffset(serverUTC, false);
  }),

  on(Ptl.PushDailyRefresh, ({ timestamp }) => {
    Role.Instance.makeClientToServerTimeOffset(timestamp, true);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  }),
];
