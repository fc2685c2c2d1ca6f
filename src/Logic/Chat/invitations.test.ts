import { beforeAll, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { offerInvitation } from "@/Logic/Friend/pendingInvitation";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";

beforeAll(prepareClient);

test("after a reconnection, invitations that still stand are there, and no others", async () => {
  const server = new ServerInside();
  await server.logIn("lonely");
  const news = () => {
    const { AlliancePvpInvitation } = proto.GlobalMessageType;
    const lines = ManagerLocalChatMsg.getInstance().getLocalMsgCache(
      proto.ChatChannelType.WorldChannel,
    );
    return [
      ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewFightInvitation),
      lines?.some(({ msgType }) => msgType === AlliancePvpInvitation),
      lobbyNews.current_friend_fight_invitation !== null,
    ];
  };
  pass(100);
  await run(1.5);
  const invitationTime = getServerUtcTime();
  offerInvitation(new proto.FriendFightInvitationData({ roomID: 1, invitationTime }));
  expect(news()).toEqual([true, true, true]);
  const newsAfter = async (seconds: number) => {
    server.cut();
    await run(0.5);
    pass(seconds);
    tap("btnReconnect");
    await run(0.5);
    return news();
  };
  // Friends don't wait for whoever has gone.
  expect(await newsAfter(1)).toEqual([true, true, false]);
  expect(await newsAfter(300)).toEqual([false, false, false]);
});
